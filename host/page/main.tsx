import { configure } from "mobx";
import { createRoot } from "react-dom/client";
import { Host } from "./host.ts";
import { Phone } from "./phone.tsx";

configure({ enforceActions: "never" });
const address = new URLSearchParams(location.search);
const host = new Host(address);
createRoot(document.getElementById("root")!).render(<Phone host={host} />);
