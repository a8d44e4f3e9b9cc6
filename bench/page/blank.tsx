import { type ReactNode, useState } from "react";
import { createRoot } from "react-dom/client";
import { hostLink } from "#platform/host_port.ts";
import css from "./blank.module.css";

const show = (view: ReactNode) => createRoot(document.getElementById("root")!).render(view);

/** The least that React can do at a tap: an empty view comes up, and goes with the phone's back button. */
function Opener() {
  const [isOpen, setOpen] = useState(false);
  hostLink.handle("page_stack", () => {
    setOpen(false);
    return { result: true };
  });
  return (
    <div className={css.page}>
      <button type="button" onClick={() => setOpen(true)}>
        Open
      </button>
      {isOpen && <div className={css.opened} data-at="in" />}
    </div>
  );
}

/** Tabs with nothing in them. */
function Tabs() {
  const [selected, setSelected] = useState("two");
  return (
    <div className={css.page}>
      {["one", "two"].map((name) => (
        <button key={name} type="button" role="tab" aria-selected={name === selected} onClick={() => setSelected(name)}>
          {name}
        </button>
      ))}
      <div key={selected} className={css.opened} />
    </div>
  );
}

export const showOpener = () => show(<Opener />);
export const showTabs = () => show(<Tabs />);
/** Nothing but room to scroll. */
export const showScroller = () =>
  show(
    <div style={{ height: "100dvh", overflow: "hidden auto" }}>
      <div style={{ height: 1600 }} />
    </div>,
  );
