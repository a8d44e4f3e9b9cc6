import { createRoot } from "react-dom/client";
import { provideUnits } from "#packages/kt_ui/units.ts";
import { findHost } from "#platform/host_port.ts";

const start = await findHost();
provideUnits(start?.platform === "android");
createRoot(document.getElementById("root")!).render(start?.current);
