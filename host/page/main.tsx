import { configure } from "mobx";
import { createRoot } from "react-dom/client";
import { Host } from "./host.ts";
import { Panel } from "./panel.tsx";
import { Phone } from "./phone.tsx";
import "./page.css";

localStorage["velt.log"] ??= "1"; // the module logs here by default; "" keeps it silent
configure({ enforceActions: "never" });
const address = new URLSearchParams(location.search);
const host = new Host(address);
Object.assign(window, { host }); // for the console and for browser tests

/** A phone beside its panel where there is room, else the module alone. */
function fit() {
  const isBare = address.get("bare") === "1" || innerWidth < 760;
  if (isBare !== host.isBare) host.starts++; // the safe area is another
  host.isBare = isBare;
  document.documentElement.style.setProperty("--scale", String(Math.min(1, innerHeight / 920)));
}
fit();
addEventListener("resize", fit);

createRoot(document.getElementById("root")!).render(
  <>
    <Phone host={host} />
    <Panel host={host} />
  </>,
);
