import { createRoot } from "react-dom/client";
import "#core/theme/base.css";
import { ZqTheme } from "#core/theme/theme.ts";
import { provideUnits } from "#packages/kt_ui/units.ts";
import { findHost } from "#platform/host_port.ts";

const start = await findHost();
void ZqTheme.start(start?.theme);
provideUnits(start?.platform === "android");
createRoot(document.getElementById("root")!).render(start?.current);
