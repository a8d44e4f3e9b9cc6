/*
 * Draws a single MobX number with React, straight into the page's body.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { createRoot } from "react-dom/client";

const count = observable.box(0);
const Count = observer(() => <p>{count.get()}</p>);

createRoot(document.body).render(<Count />);
