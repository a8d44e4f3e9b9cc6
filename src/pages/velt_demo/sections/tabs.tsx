/*
 * Shows the tab component in four settings: fixed tabs, scrolling tabs, tabs under a header that
 * arrives late, and tabs whose pages switch through a custom view. One helper builds the tab list
 * for all of them, with different marks on different tabs. The custom view gets the tab controller
 * and shows the page at its index.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { NormalTabifyTabs, ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { Kept } from "#toolkit/kept.tsx";
import type { TabController } from "#toolkit/tab_controller.ts";
import { CommentList } from "../components/comment_list.tsx";
import { DemoPage } from "../components/demo_page.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./tabs.module.css";

const NAMES = "推荐 热门 最新 长篇书评 角色 考据 同人 求书".split(" ");

/**
 * Takes the first count names and marks them by position: index 1 has a subtitle, index 2 a dot
 * and an empty comment list. The badge of 120 needs more than four tabs, so scenes(8) shows it on
 * index 3 and scenes(4) gives 0 there.
 */
const scenes = (count: number) =>
  NAMES.slice(0, count).map((title, i) => ({
    title,
    dot: i === 2,
    subTitle: i === 1 ? "(5)" : undefined,
    badge: count > 4 && i === 3 ? 120 : 0,
    scene: <CommentList source={i === 2 ? "empty" : "comments"} />,
  }));

/**
 * A single element shared by the late header and the custom view sample.
 */
const header = (
  <div style={{ padding: "48px 24px", background: "linear-gradient(to right, var(--primaryLinear1))", color: "#fff" }}>
    <h2 style={{ fontSize: 24 }}>山有木兮</h2>
    <p>关注 128 · 粉丝 2,046</p>
  </div>
);

/** A profile that comes late, and an order that lies beside the tabs. */
function Profile() {
  // While false, the header prop is false as well, so the tabs first render without a header and
  // must take one in later.
  const [isLoaded, setLoaded] = useState(false);
  // The third argument of setTimeout is passed to setLoaded, so it is called with true after 600
  // ms. The cleanup cancels the timer if the page goes away sooner.
  useEffect(() => {
    const timer = setTimeout(setLoaded, 600, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <NormalTabifyTabs
      tabs={scenes(3)}
      header={isLoaded && header}
      barBuilder={(bar) => (
        <div className={css.bar}>
          {bar}
          <Order />
        </div>
      )}
    />
  );
}

/**
 * Holds its order itself and just switches its own label; the comment lists are not told.
 */
function Order() {
  const [isNewest, setNewest] = useState(false);
  return (
    <button type="button" onClick={() => setNewest(!isNewest)}>
      {isNewest ? "按时间" : "按热度"}
    </button>
  );
}

/**
 * Pages are matched to the controller's index by position, so the children must be in tab order.
 * The observer wrapper lets the component follow that index as it changes; without it a change
 * would not redraw the stack.
 */
interface StackProps {
  controller: TabController;
  children: readonly ReactNode[];
}

/** Pages that change places without a movement. */
const Stack = observer(({ controller, children }: StackProps) => (
  <div className={css.stack}>
    {children.map((page, i) => (
      <Kept key={i} isShown={i === controller.index}>
        {page}
      </Kept>
    ))}
  </div>
));

export default function Tabs() {
  return (
    <Sample title="TabifyTabs">
      <DemoPage title="固定标签">
        <NormalTabifyTabs tabs={scenes(4)} />
      </DemoPage>
      <DemoPage title="滚动标签">
        <ScrollableTabifyTabs tabs={scenes(8)} initialIndex={1} />
      </DemoPage>
      <DemoPage title="页头收起">
        <Profile />
      </DemoPage>
      <DemoPage title="不滑动的页面">
        <NormalTabifyTabs tabs={scenes(3)} header={header} viewBuilder={(view) => <Stack {...view} />} />
      </DemoPage>
    </Sample>
  );
}
