import { useState } from "react";
import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { Page } from "#components/page/page.tsx";
import { EmptyWidget } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { useCloseWithWriter } from "#core/draft/use_close_with_writer.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import { TopicSelectInput } from "./components/topic_select_input.tsx";
import { TopicSelectItem } from "./components/topic_select_item.tsx";
import css from "./search_topic_screen.module.css";
import { Tag } from "./services/recent_tags.ts";
import { useTagSearch } from "./services/tag_search.ts";
import { type FoundTag, topicApi } from "./services/topic_api.ts";
import { TAG_LENGTH, TOPIC_LENGTH } from "./services/topic_name.ts";

/** What a row is, for reports. */
const elementOf = ({ isNew, socialTagId }: FoundTag, isTopic: boolean) =>
  isNew === 1
    ? { element: isTopic ? "createtopic" : "createtag" }
    : { module: "socialtagcon", element: "chosesocialtag", elementType: "socialtagid", elementId: socialTagId };

/** Finds or founds a tag or a topic for a post, and closes with it. */
export default function SearchTopicScreen({ canCreateTopic }: { canCreateTopic: boolean }) {
  const context = usePageContext();
  const [text, setText] = useState("");
  const { found, list, search, searchAgain, retry } = useTagSearch();
  const [isFounding, setFounding] = useState(false);
  const taps = useOneAtATime();
  useCloseWithWriter();
  usePopGuard(() => false, isFounding); // leaving now would found the tag without putting it into the post
  /** By its own name: on a slow network the reader has typed on. */
  const isTopic = ({ socialTagName }: FoundTag) => canCreateTopic && socialTagName.length > TAG_LENGTH;

  const type = (typed: string) => {
    setText(typed);
    search(canCreateTopic ? typed : typed.trim().slice(0, TAG_LENGTH));
  };
  const choose = async (item: FoundTag) => {
    const { isNew, socialTagId, socialTagName } = item;
    if (isNew !== 1) return context.close(Tag.of(socialTagId, socialTagName));
    if (isTopic(item)) {
      const url = `/community/topicCreate?titleName=${encodeURIComponent(socialTagName)}`;
      const topic = await Application.router.navigateTo(context, url);
      return topic instanceof Tag ? context.close(topic) : searchAgain(); // it may have been founded without an answer
    }
    setFounding(true);
    try {
      const { data } = await Loading.during(context, topicApi.createTag(socialTagName));
      context.close(Tag.of(data.socialTagId, socialTagName));
    } catch (error) {
      defaultOnError(error);
      searchAgain(); // it may be there by now
    } finally {
      setFounding(false);
    }
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "socialtagcon" })} isVisibleReporter>
      <Page leading={<ZqHeaderCloseButton />}>
        <div className={css.page}>
          <TopicSelectInput
            text={text}
            hintText="输入话题/标签（选填）"
            txtMaxLength={canCreateTopic ? TOPIC_LENGTH : TAG_LENGTH}
            textOnChange={type}
          />
          <div ref={list} className={css.found}>
            {retry && <EmptyWidget onTap={retry} />}
            {text &&
              found.map((item) => (
                <Reportable
                  key={`${item.isNew} ${item.socialTagId} ${item.socialTagName}`}
                  data={new ReportableData(elementOf(item, isTopic(item)))}
                  isVisibleReporter
                >
                  {(node) => (
                    <TopicSelectItem
                      keyword={text}
                      item={item}
                      newLabel="创建"
                      onTap={node.onTap(() => void taps.run(() => choose(item)))}
                    />
                  )}
                </Reportable>
              ))}
          </div>
        </div>
      </Page>
    </Reportable>
  );
}
