/*
 * Lets the user switch between three set-ups of the tab components. Each usage is a function that
 * takes the header, because the header holds the buttons that choose the usage and depends on the
 * state in Tabify.
 */
import { useState } from "react";
import { ZqHeader } from "#components/header/header.tsx";
import { Scroller } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs, ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import css from "./tabify.module.css";

/**
 * One element serves as the scene of every tab. React elements only describe what to draw, so each
 * place that mounts it gets its own instance.
 */
const cards = (
  <Scroller>
    <div>
      {Array.from({ length: 30 }, (_, i) => (
        <div key={i} className={css.card}>
          <div>{i}</div>
        </div>
      ))}
    </div>
  </Scroller>
);
/**
 * The extras are spread last, so they could also replace the title or the scene.
 */
const tab = (title: string, more: object = {}) => ({ title, scene: cards, ...more });

/** Ways to use the tabs, under a header that scrolls away. */
const USAGES: Record<string, (header: React.ReactNode) => React.ReactNode> = {
  用法一: (header) => (
    <NormalTabifyTabs
      header={header}
      tabs={[tab("标签", { subTitle: "(5)" }), tab("话题", { subTitle: "(3)" }), tab("用户", { subTitle: "(12)" })]}
    />
  ),
  用法二: (header) => (
    <NormalTabifyTabs
      header={header}
      initialIndex={1}
      barBuilder={(bar) => <ZqHeader middle={<div className={css.narrow}>{bar}</div>} />}
      tabs={[tab("标签", { badge: 12 }), tab("话题")]}
    />
  ),
  用法三: (header) => (
    <ScrollableTabifyTabs
      header={header}
      barBuilder={(bar) => (
        <div className={css.bar}>
          {bar}
          <SvgIcon name="resources/icons/square_navi_right.svg" width="20px" height="16px" color="var(--color2)" />
        </div>
      )}
      tabs={[tab("推荐"), tab("关注", { dot: true })]}
    />
  ),
};

export default function Tabify() {
  // Must name a key of USAGES, as the lookup below asserts that it finds one.
  const [chosen, setChosen] = useState("用法一");
  const usages = (
    <div className={css.usages}>
      {Object.keys(USAGES).map((name) => (
        <button key={name} type="button" aria-pressed={name === chosen} onClick={() => setChosen(name)}>
          {name}
        </button>
      ))}
    </div>
  );
  // The key forces a fresh mount on each switch. 用法一 and 用法二 both render NormalTabifyTabs in the
  // same position, so React would otherwise carry the state of one over to the other.
  return (
    <div key={chosen} className={css.page}>
      {USAGES[chosen]!(usages)}
    </div>
  );
}
