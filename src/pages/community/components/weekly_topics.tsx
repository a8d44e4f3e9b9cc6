/*
 * Sets topics out as chips in one or two rows, under a title with a button at its side. Chips and
 * button each sit in a `Reportable`, and the position a chip reports runs on from the first row
 * into the second.
 */
import { Button } from "#components/button/button.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { WeeklyTopicItem } from "../services/feeds.ts";
import { TopicView } from "../shared/topic_view.tsx";
import css from "./weekly_topics.module.css";

/** So many stand in one row; more take two. */
const ONE_ROW = 5;

interface WeeklyTopicsProps {
  title: string;
  topics: readonly WeeklyTopicItem[];
  /** The button that leads to more. */
  action: string;
  onTapAction: () => void;
}

/** Topics that are talked about. Each leads to its page. */
export function WeeklyTopics({ title, topics, action, onTapAction }: WeeklyTopicsProps) {
  // The length of the first row. Five topics all stay in it, six are split into 3 and 3, seven
  // into 4 and 3, so an odd one goes to the first row.
  const half = topics.length > ONE_ROW ? Math.ceil(topics.length / 2) : topics.length;
  // `index` is the place among all topics, not within the row. It is part of the key too, so a
  // topic that is listed twice still gets two different keys.
  const chip = (topic: WeeklyTopicItem, index: number) => {
    const { socialTagId, socialTagName, label } = topic;
    const data = { element: "topic", elementType: "topicid", elementId: socialTagId, elementIndex: index };
    return (
      <Reportable key={`${index} ${socialTagId}`} data={new ReportableData(data)} isVisibleReporter>
        {(node) => (
          <TopicView
            socialTagId={socialTagId}
            socialTagName={socialTagName}
            label={label}
            isLarge
            onOpen={() => node.reportTap()}
          />
        )}
      </Reportable>
    );
  };
  // The tap goes through the node, which wraps `onTapAction`, instead of straight to the callback.
  const button = (
    <Reportable data={new ReportableData({ element: "alltopic" })}>
      {(node) => (
        <Button size="min" mode="linear" skin="primary" onTap={node.onTap(onTapAction)}>
          <span className={css.action}>
            {action}
            <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
          </span>
        </Button>
      )}
    </Reportable>
  );
  // With five topics or fewer the second row's `div` is still there, but empty. In a second row
  // that starts at 4, the first chip reports index 4.
  return (
    <section className={css.module}>
      <ModuleTitle title={title} action={button} />
      <div className={css.topics}>
        <div>{topics.slice(0, half).map(chip)}</div>
        <div>{topics.slice(half).map((topic, i) => chip(topic, half + i))}</div>
      </div>
    </section>
  );
}
