import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { FAILURES, LoadError } from "#components/exception/exception.tsx";
import { Page } from "#components/page/page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { LoadingUnderHead } from "#components/scroller/empty_under_head.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { tagStore } from "#pages/community/services/tag_store.ts";
import { PostButton } from "#pages/community/shared/post_button.tsx";
import { TagFollowButton } from "#pages/community/shared/tag_follow_button.tsx";
import { TopicDetailHeader } from "./components/topic_detail_header.tsx";
import { TopicDetailPostList } from "./components/topic_detail_post_list.tsx";
import { api, type TopicInfo, type TopicType } from "./services/api.ts";
import css from "./topic_detail_screen.module.css";

interface TopicDetailScreenProps {
  id: string;
  type: TopicType;
}

/** A tag or a topic, and what is posted about it. */
export default observer(function TopicDetailScreen({ id, type }: TopicDetailScreenProps) {
  const navigate = useNavigate();
  const latest = useLatest();
  const timing = useMonitorPage();
  const [info, setInfo] = useState<TopicInfo>();
  const [hasFailed, setFailed] = useState(false);
  const [color, setColor] = useState<string>();
  const fade = useFade(40, 80); // the topic's name and button come into the bar

  const load = () => {
    setFailed(false);
    void latest
      .load(
        (signal) => api.getSocialTagInfo(id, type, signal),
        ({ data }) => {
          tagStore.keep([{ ...data, socialTagId: id }]);
          setInfo(data);
          timing?.report(true);
        },
      )
      .catch((error) => {
        setFailed(true);
        timing?.report(false);
        defaultOnError(error);
      });
  };
  useEffect(load, [id, type]);
  useForgetWithReader(load); // the next reader may follow the topic

  const name = info?.socialTagName ?? "";
  const reportFollow = (isFollowed: boolean) =>
    BIReport.report("socialtagdetail", "A", {
      eventId: "zq_A_socialtagdetail_follow",
      pdid: id,
      uiName: "follow",
      dt: isFollowed ? "1" : "0",
      did: id,
    });
  const write = (path: string) =>
    navigate(`${path}?tagId=${id}&tagName=${encodeURIComponent(name)}`, { transition: "materialFullScreenDialog" });
  const listOf = (filter: 0 | 1) =>
    info ? (
      <TopicDetailPostList id={id} type={type} filter={filter} slides={info.ads} />
    ) : hasFailed ? (
      <LoadError {...FAILURES[DioManager.isOffline ? "offline" : "error"]} onRetry={load} />
    ) : (
      <LoadingUnderHead />
    );
  const background = color && !ZqTheme.data.isDark ? color : "var(--primaryBgColor2)";
  const data = new ReportableData({ eventType: "P", page: "socialtagdetail", pageId: id });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <div ref={fade.page} className={css.page}>
          <Page
            backgroundColor={background}
            middle={<h1 className={css.name}>{name}</h1>}
            trailing={
              info &&
              info.isFollowed !== 1 && (
                <div className={css.follow}>
                  <TagFollowButton socialTagId={id} onChange={reportFollow} />
                </div>
              )
            }
          >
            <NormalTabifyTabs
              header={
                <div ref={fade.start} style={{ background }}>
                  <TopicDetailHeader id={id} info={info} onColor={setColor} onFollow={reportFollow} />
                </div>
              }
              barBuilder={(bar) => <div className={css.bar}>{bar}</div>}
              tabs={[
                { title: "热门", scene: listOf(0) },
                { title: "最新", scene: listOf(1) },
              ]}
              onTap={(index) =>
                node
                  .child(new ReportableData({ element: "tab", elementType: "tabname", elementId: String(index) }))
                  .reportTap()
              }
            />
          </Page>
          {info && (
            <Reportable data={new ReportableData({ module: "writepost" })}>
              {(button) => (
                <PostButton
                  bottomOffset="calc(var(--insetBottom) + 16px)"
                  onPost={() => {
                    button.reportTap(); // before the app has another page in front
                    write("/community/sendpost");
                  }}
                  onVideo={() => {
                    button.reportTap();
                    write("/video/make");
                  }}
                />
              )}
            </Reportable>
          )}
        </div>
      )}
    </Reportable>
  );
});
