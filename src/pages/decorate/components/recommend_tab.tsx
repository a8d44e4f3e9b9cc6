/*
 * Loads and shows the recommendations: banners on top, then up to two titled parts, one general
 * and one for members. Each loaded page first teaches decorationUser and the wardrobe what it
 * brought, as the cells and previews ask them later. If the reader came for the membership, the
 * first load shows fewer pendants and is followed by a scroll to that part.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useRef } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../services/api.ts";
import { decorationUser } from "../services/decoration_user.ts";
import type { Goals } from "../services/goals.ts";
import type { Recommended } from "../services/models.ts";
import { wardrobe } from "../services/wardrobe.ts";
import { isForMembers, RecommendedPart } from "./recommended_part.tsx";
import { usePreviewer } from "./use_previewer.tsx";
import { useFollowWardrobe } from "./use_sections.ts";

/** So many pendants show of each part; fewer while the reader is on their way to what lies below them. */
const [MOST, FEW] = [9, 6];

async function load(isOnWay: boolean) {
  const { userInfo, adList, recommendInfo, memberInfo } = (await api.getRecommendTab()).data;
  // The general part has its bgc and emoji lists emptied, so those rows can appear in the members'
  // part alone. A part missing from the answer is dropped.
  const parts = [recommendInfo && { ...recommendInfo, bgcList: [], emojiList: [] }, memberInfo].filter(
    (part) => !!part,
  );
  // A part needs a title and at least one pendant, background or theme. One that holds nothing but
  // bgc or emoji is left out.
  const items = parts
    .filter((part) => part.title && (part.pendantList.length || part.backgroundList.length || part.themeList.length))
    .map((part): { part: Recommended; anchor: AnchorController } => ({
      part: { ...part, pendantList: part.pendantList.slice(0, isOnWay ? FEW : MOST) },
      anchor: new AnchorController(),
    }));
  return { userInfo, adList, items, isLast: true };
}

interface RecommendTabProps {
  goals: Goals;
  /** Leads to what comes with the membership: to its "theme"s, or to its beginning. */
  vipAnchor?: string;
}

/** Something of every kind. */
export const RecommendTab = observer(function RecommendTab({ goals, vipAnchor }: RecommendTabProps) {
  const navigate = useNavigate();
  // A ref, so that clearing it causes no new render and a later load sees the change. Of 12
  // pendants, the load on the way shows 6, and a reload after the scroll shows 9.
  const goal = useRef(vipAnchor);
  const { frame, items, first } = useScrollerList(() => load(goal.current !== undefined), {
    idOf: "none",
    isTimed: true,
    onPage({ userInfo, items }) {
      decorationUser.learn(userInfo);
      for (const { part } of items) {
        wardrobe.learn("pendant", part.pendantList);
        wardrobe.learn("background", part.backgroundList);
        wardrobe.learn("theme", part.themeList);
      }
    },
  });
  useFollowWardrobe(frame);
  // The previewers get the items of both parts as one list, in the order on the page. It is
  // rebuilt only when items changes.
  const { backgrounds, themes } = useMemo(
    () => ({
      backgrounds: items.flatMap(({ part }) => part.backgroundList),
      themes: items.flatMap(({ part }) => part.themeList),
    }),
    [items],
  );
  const openBackground = usePreviewer("background", backgrounds, frame.controller);
  const openTheme = usePreviewer("theme", themes, frame.controller);

  useEffect(() => {
    // Waits for the first page, since there is no anchor before it.
    if (!first || goal.current === undefined) return;
    const alignment = goal.current === "theme" ? -999 : 0;
    // Cleared before the anchor is looked up: the goal is used up even if there is no part for
    // members, and later reloads do not move the reader.
    goal.current = undefined;
    const anchor = items.find(({ part }) => isForMembers(part))?.anchor;
    if (!anchor) return;
    // The scroll waits for the next frame, and its failure is merely logged, as the tab works
    // without it.
    requestAnimationFrame(() => {
      anchor.scrollIntoView({ alignment }).catch((error) => ZqLogger.debug(`not brought into sight: ${error}`));
    });
  }, [first]);

  const ads = first?.adList ?? [];
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageType: "recommend" })} isVisibleReporter>
      <Scroller {...frame} isEmpty={!items.length && !ads.length}>
        <div>
          {!!ads.length && (
            <ReportableZqSwiper
              slides={ads}
              data={new ReportableData({ element: "banner" })}
              onSlideTap={({ url }) => url && navigate(url)}
            />
          )}
          {items.map(({ part, anchor }, i) => (
            <RecommendedPart
              key={i}
              part={part}
              anchor={anchor}
              goals={goals}
              openBackground={openBackground}
              openTheme={openTheme}
            />
          ))}
        </div>
      </Scroller>
    </Reportable>
  );
});
