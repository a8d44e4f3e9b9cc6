import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { HotTags } from "#pages/community/services/models/topics.ts";
import { TagRow, TagView } from "#pages/community/shared/tag_view.tsx";
import css from "./followed_topics.module.css";

/** Tags to follow, for somebody who follows none. */
export function HotTagBlock({ tags: { title, items } }: { tags: HotTags }) {
  const navigate = useNavigate();
  const openAll = () => navigate("/community/taglist");
  return (
    <section className={css.hot}>
      <Reportable data={new ReportableData({ pageType: "socialtag" })}>
        <Reportable data={new ReportableData({ element: "allsocialtag" })}>
          {(node) => (
            <ModuleTitle title={title} actionTitle="更多热门" actionIcon="link" onTapAction={node.onTap(openAll)} />
          )}
        </Reportable>
        <TagRow>
          {items.map(({ socialTagId, socialTagName }) => (
            <Reportable
              key={socialTagId}
              data={new ReportableData({ element: "socialtag", elementType: "socialtagid", elementId: socialTagId })}
              isVisibleReporter
            >
              {(node) => (
                <TagView socialTagId={socialTagId} socialTagName={socialTagName} onTap={() => node.reportTap()} />
              )}
            </Reportable>
          ))}
        </TagRow>
      </Reportable>
    </section>
  );
}
