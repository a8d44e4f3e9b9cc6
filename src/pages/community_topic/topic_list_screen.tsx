import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Plus } from "#components/follow_button/follow_button.tsx";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useForgetWithReader, useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { TagList } from "./components/tag_list.tsx";
import { TopicList } from "./components/topic_list.tsx";
import css from "./topic_list_screen.module.css";

/** The tab of the topics; tags come first. */
const TOPICS = 1;

/** All tags and all topics of the community. */
export default function TopicListScreen({ initialTab }: { initialTab: number }) {
  const navigate = useNavigate();
  const [tab, setTab] = useState(initialTab);
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }));
  /** Known with the topics: until then nobody is told that they may not. */
  const [canCreate, setCanCreate] = useState<boolean>();
  useForgetWithReader(() => setCanCreate(undefined));

  const create = () => {
    if (canCreate) navigate("/community/topicCreate");
    else Toast.show("暂无权限，仅开放部分用户");
  };
  const button = (
    <Reportable data={new ReportableData({ page: "topiclist", element: "createtopic" })} isVisibleReporter>
      {(node) => (
        <div className={css.create}>
          <Button
            mode="linear"
            skin="primary"
            size="min"
            width={ppx(58)}
            icon={<Plus />}
            text="创建"
            onTap={node.onTap(create)}
          />
        </div>
      )}
    </Reportable>
  );
  return (
    <NormalTabifyTabs
      initialIndex={initialTab}
      onChange={setTab}
      tabs={[
        { title: "标签", scene: <TagList tabId={0} /> },
        { title: "话题", scene: <TopicList tabId={0} onCanCreate={setCanCreate} /> },
      ]}
      layoutBuilder={({ bar, view }) => (
        <Page
          middle={<div className={css.bar}>{bar}</div>}
          trailing={isLoggedIn && canCreate !== undefined && tab === TOPICS && button}
        >
          {view}
        </Page>
      )}
    />
  );
}
