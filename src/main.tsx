import { createRoot } from "react-dom/client";
import "#core/theme/base.css";
import { registerColors, showTheme } from "#core/theme/custom_properties.ts";
import { ZqThemeData } from "#core/theme/data.ts";
import { provideUnits } from "#packages/kt_ui/units.ts";
import { findHost } from "#platform/host_port.ts";

const start = await findHost();
registerColors();
showTheme(start?.theme ? ZqThemeData.fromJson(start.theme) : ZqThemeData.fallback());
provideUnits(start?.platform === "android");
createRoot(document.getElementById("root")!).render(start?.current);
