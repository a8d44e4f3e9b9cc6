import { useEffect, useState } from "react";
import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { Page } from "#components/page/page.tsx";
import { EmptyWidget } from "#components/scroller/scroller.tsx";
import { useCloseWithWriter } from "#core/draft/use_close_with_writer.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { TopicSelectInput } from "./components/topic_select_input.tsx";
import { TopicSelectItem } from "./components/topic_select_item.tsx";
import css from "./search_topic_screen.module.css";
import { useTagSearch } from "./services/tag_search.ts";

/** Where the name of a new topic is typed, beside those that are like it. It closes with the name. */
export default function TopicCreateSearchScreen({ titleName = "" }: { titleName?: string }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const [text, setText] = useState(titleName);
  const { found, list, search, retry } = useTagSearch();
  useCloseWithWriter();
  useEffect(() => search(titleName), []);

  const offer = found.find(({ isNew }) => isNew === 1);
  const similar = found.filter(({ isNew }) => isNew !== 1);
  const type = (typed: string) => {
    setText(typed);
    search(typed);
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "socialtagcon" })} isVisibleReporter>
      <Page leading={<ZqHeaderCloseButton />}>
        <div className={css.page}>
          <TopicSelectInput text={text} hintText="输入话题名称" allowPunctuation textOnChange={type} />
          <div ref={list} className={css.found}>
            {retry && <EmptyWidget onTap={retry} />}
            {offer && (
              <Reportable data={new ReportableData({ element: "createtopic" })} isVisibleReporter>
                {(node) => (
                  <TopicSelectItem
                    keyword={text}
                    item={offer}
                    newLabel="创建新话题"
                    isLast
                    onTap={node.onTap(() => context.close(text))}
                  />
                )}
              </Reportable>
            )}
            {similar.length > 0 && <h2 className={css.title}>相似话题推荐</h2>}
            {similar.map((item) => {
              const { socialTagId } = item;
              const data = { element: "chosesocialtag", elementType: "socialtagid", elementId: socialTagId };
              const open = () => navigate(`/community/topic/${socialTagId}`);
              return (
                <Reportable
                  key={socialTagId}
                  data={new ReportableData({ module: "socialtagcon", ...data })}
                  isVisibleReporter
                >
                  {(node) => <TopicSelectItem keyword={text} item={item} newLabel="创建" onTap={node.onTap(open)} />}
                </Reportable>
              );
            })}
          </div>
        </div>
      </Page>
    </Reportable>
  );
}
