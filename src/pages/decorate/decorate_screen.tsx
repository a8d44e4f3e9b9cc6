/*
 * Lays out the shop as six tabs and works out from the address which one opens first. Ids in the
 * address do two things: they become goals, which the tabs receive through one shared `Goals`, and
 * they pick the opening tab, ahead of `tab`. `SHOP_TABS` sets the order, and the record of tabs
 * only supplies title and scene by name.
 */
import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { dpx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { EmojiTab } from "./components/emoji_tab.tsx";
import { HeaderLink } from "./components/header_link.tsx";
import { RecommendTab } from "./components/recommend_tab.tsx";
import { BackgroundTab, ThemeTab } from "./components/skin_tab.tsx";
import { WornTab } from "./components/worn_tab.tsx";
import { Goals, SHOP_TABS, type ShopTab } from "./services/goals.ts";

const LABELS = { tabsPadding: `0 ${dpx(4)}`, labelPadding: `0 ${dpx(8)}` };

interface DecorateScreenProps {
  tab?: string;
  /** These lead to an item, and to its tab. */
  pendantId?: string;
  bgcId?: string;
  /** What comes with the membership: "pendant" or "theme". */
  vipAnchor?: string;
  /** Any value: the same, from its title on. */
  showVip?: string;
}

/**
 * Tests for undefined and not for emptiness, so an id of "" still makes a goal.
 */
function goalsOf({ pendantId, bgcId }: DecorateScreenProps) {
  const goals = new Goals();
  if (pendantId !== undefined) goals.set("pendant", { id: pendantId });
  if (bgcId !== undefined) goals.set("bgc", { id: bgcId });
  return goals;
}

/** The shop for what readers wear, read on and write with. */
export default function DecorateScreen(props: DecorateScreenProps) {
  const { pendantId, bgcId, showVip, vipAnchor = showVip === undefined ? undefined : "title" } = props;
  // Built once, on the first render. Building it each time would bring back goals that a tab has
  // already cleared.
  const [goals] = useState(() => goalsOf(props));
  const goalTabs = { pendant: pendantId, bgc: bgcId, recommend: vipAnchor };
  // The first goal given wins, in the order pendant, bgc, recommend: with `bgcId` "9" and
  // `showVip` "1" the shop opens on "bgc", at index 5. Without goals `tab` decides, and an unknown
  // name gives -1, which is raised to 0, the recommended tab.
  const asked = Object.entries(goalTabs).find(([, goal]) => goal !== undefined)?.[0] ?? props.tab ?? "";
  const tabs = {
    recommend: { title: "推荐", scene: <RecommendTab goals={goals} vipAnchor={vipAnchor} /> },
    pendant: { title: "头像挂件", scene: <WornTab kind="pendant" goals={goals} /> },
    reader: { title: "阅读背景", scene: <BackgroundTab goals={goals} /> },
    theme: { title: "主题皮肤", scene: <ThemeTab /> },
    emoji: { title: "表情", scene: <EmojiTab /> },
    bgc: { title: "评论装扮", scene: <WornTab kind="bgc" goals={goals} /> },
  } satisfies Record<ShopTab, object>;
  return (
    <Reportable data={new ReportableData({ page: "dressup" })}>
      <Page title="装扮空间" trailing={<HeaderLink text="我的装扮" url="/my/decorate" element="mydressup" />}>
        <NormalTabifyTabs
          isScrollable
          theme={LABELS}
          initialIndex={Math.max(0, SHOP_TABS.indexOf(asked as ShopTab))}
          tabs={SHOP_TABS.map((name) => tabs[name])}
        />
      </Page>
    </Reportable>
  );
}
