/*
 * Puts a level of tabs between a tag and its ranks: each sub-tag becomes a tab whose scene is a
 * RankTab for that sub-tag, which loads ranks of its own. Taps on the tabs are reported through
 * the reportable node around this component.
 */
import { ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import type { RankTag } from "#pages/book_store/services/models/rank.ts";
import { RankTab } from "./rank_tab.tsx";
import css from "./sub_tags.module.css";

interface SubTagsProps {
  bookType: string;
  tagId: string;
  tags: RankTag["subTagList"];
  /** The one to show first. */
  start?: string;
}

const THEME = { height: ppx(40), labelPadding: `0 ${ppx(4)}`, tabsPadding: `0 ${ppx(12)}` };

/** The narrower tags of a tag. A pill follows the one that is shown. */
export function SubTags({ bookType, tagId, tags, start }: SubTagsProps) {
  const node = useReportable();
  // The index fits because the tabs are mapped from tags in the same order. The sub-tag's id is
  // reported both as page and as element, under its parent tag as page type. Without a surrounding
  // node nothing is reported.
  const report = (index: number) => {
    const pageId = tags[index]!.tagId;
    const element = { element: "tabname", elementType: "tag", elementId: pageId };
    node?.child(new ReportableData({ pageType: tagId, pageId, ...element })).reportTap();
  };
  // Inside findIndex, tagId is the sub-tag's own and hides the prop. A start that is not found
  // gives -1, raised to the first tab.
  return (
    <ScrollableTabifyTabs
      isLinked
      theme={THEME}
      initialIndex={Math.max(
        0,
        tags.findIndex(({ tagId }) => tagId === start),
      )}
      onTap={report}
      tabs={tags.map(({ tagId: subTagId, tagName, isHot }) => ({
        customBar: (
          <span className={css.tag}>
            {tagName}
            {isHot === 1 && (
              <span className={css.flame}>
                <SvgIcon name="resources/icons/flame.svg" width={ppx(6)} height={ppx(8)} />
              </span>
            )}
          </span>
        ),
        scene: <RankTab bookType={bookType} tagId={tagId} subTagId={subTagId} />,
      }))}
    />
  );
}
