/*
 * Draws one part of the recommendations: an anchor to scroll to, a title, and a row for each kind
 * of decoration that the part has. Taps lead three ways: pendants and bgc to their tab in the
 * shop, packs to their own page, backgrounds and themes to the previews handed in. In the members'
 * part, rows other than themes end with a link to the tab that has more.
 */
import type { ReactNode } from "react";
import type { AnchorController } from "#components/anchor/anchor.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { useTabController } from "#toolkit/tab_controller.ts";
import type { Background, Emoji, Theme } from "../services/decorations.ts";
import { type Goal, type Goals, SHOP_TABS } from "../services/goals.ts";
import type { Recommended } from "../services/models.ts";
import { elements } from "../services/reports.ts";
import { packUrl } from "./emoji_tab.tsx";
import { BackgroundItem, BgcItem, EmojiItem, PendantItem, ThemeItem } from "./item_cells.tsx";
import css from "./sections.module.css";
import { Items, More } from "./sections.tsx";

/** The shop's tabs that have more of it. */
const TABS = { pendant: "pendant", background: "reader", emoji: "emoji", bgc: "bgc" } as const;
/**
 * Themes have no place here, so they get neither a jump to a tab nor a link to more.
 */
type Place = keyof typeof TABS;

/**
 * The title is the sole mark of the members' part. The scroll to the membership and the links to
 * more both depend on this exact text.
 */
export const isForMembers = ({ title }: Recommended) => title === "会员专属";

interface RecommendedPartProps {
  part: Recommended;
  anchor: AnchorController;
  goals: Goals;
  openBackground: (background: Background) => void;
  openTheme: (theme: Theme) => void;
}

/** A titled choice from every tab. */
export const RecommendedPart = (props: RecommendedPartProps) => (
  <Reportable data={new ReportableData({ module: props.part.title })}>
    <section className={css.mixed}>
      {props.anchor.buildAnchor()}
      <ModuleTitle title={props.part.title} />
      <Rows {...props} />
    </section>
  </Reportable>
);

/**
 * Apart from RecommendedPart because useReportable has to run beneath the Reportable which that
 * one renders.
 */
function Rows({ part, goals, openBackground, openTheme }: RecommendedPartProps) {
  const navigate = useNavigate();
  const tabs = useTabController();
  const node = useReportable();

  const goTo = (place: Place, goal: Goal) => {
    // The goal is set before the tab moves. For emoji none is set, and the reader just lands on
    // the tab.
    if (place !== "emoji") goals.set(place, goal);
    // TABS translates first: "background" becomes "reader", whose position in SHOP_TABS is the
    // index to move to. Without a tab controller nothing moves.
    tabs?.animateTo(SHOP_TABS.indexOf(TABS[place]));
  };
  /** What the members have of a kind is more than shows here. */
  const more = (place: Place) => {
    if (!isForMembers(part)) return;
    const data = new ReportableData({ element: "seeall", elementType: elements[place] });
    const open = () => {
      // The goal here is a section's title, whereas a tap on a pendant or bgc gives the item's id.
      goTo(place, { title: part.title });
      // The tap is reported by hand, as a child of this part's node, so it is counted under the
      // part's title.
      node?.child(data).reportTap();
    };
    return <More onTap={open} />;
  };
  // The double negation matters: a bare length of 0 would be printed by React as a "0".
  const row = <T extends object>(place: Place, items: readonly T[], cell: (item: T) => ReactNode) =>
    !!items.length && (
      <>
        <Items items={items} columns={3}>
          {cell}
        </Items>
        {more(place)}
      </>
    );
  // Without the second argument packUrl gives the short address, with isMemberEmoji=1.
  const openPack = (pack: Emoji) => navigate(packUrl(pack));
  const { pendantList, bgcList, emojiList, backgroundList, themeList } = part;
  return (
    <>
      {row("pendant", pendantList, (item) => (
        <PendantItem item={item} onTap={() => goTo("pendant", { id: item.id })} />
      ))}
      {row("bgc", bgcList, (item) => (
        <BgcItem item={item} onTap={() => goTo("bgc", { id: item.id })} />
      ))}
      {row("emoji", emojiList, (pack) => (
        <EmojiItem item={pack} onTap={() => openPack(pack)} />
      ))}
      {row("background", backgroundList, (item) => (
        <BackgroundItem item={item} onTap={() => openBackground(item)} />
      ))}
      {!!themeList.length && (
        <Items items={themeList} columns={1}>
          {(item) => <ThemeItem item={item} onTap={() => openTheme(item)} />}
        </Items>
      )}
    </>
  );
}
