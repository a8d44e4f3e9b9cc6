import { observer } from "mobx-react-lite";
import { useEffectEvent, useId, useLayoutEffect, useMemo, useRef, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ExceptionWidget } from "#components/exception/exception.tsx";
import { ZqHeader, ZqHeaderBackButton } from "#components/header/header.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { MoveUpGuide } from "#components/move_up_guide/move_up_guide.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { sendMonitorRecord } from "#core/http/monitor/monitor_report.ts";
import { Toast } from "#core/modal/toast.tsx";
import { date } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { HiveVideoFeedKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { isToday } from "#packages/kt_foundation/date_time.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqPagePlayer } from "#packages/zq_player/page_player.tsx";
import { ChangeCurrentPlayerEvent, ChangePageEvent, EventBusShared } from "#packages/zq_player/player_zqevent.ts";
import type { FirstFrameReport } from "#packages/zq_player/video_page.tsx";
import { connectivity } from "#platform/connectivity.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { formOf, useFeedVideos } from "./feed_videos.ts";
import { VideoFeedInteractionView } from "./interaction_view.tsx";
import { useSound } from "./sound.tsx";
import css from "./video_feed.module.css";

/** Reminds once a day that videos cost data. */
async function remindOfCosts() {
  if (connectivity() !== "mobile") return;
  const box = await HiveManager.appBox;
  const last = box.getIfReady(HiveVideoFeedKeys.openVideoFeedTime, date);
  if (last && isToday(last)) return;
  Toast.show("当前非wifi环境，请注意流量消耗");
  await box.put(HiveVideoFeedKeys.openVideoFeedTime, new Date());
}

const LOADING = <ZqImage src="resources/imgs/scroller-loading.webp" width={ppx(120)} height={ppx(120)} />;

/** Videos of the community over the whole screen, one after another, beginning with that of one post. */
export default observer(function PageViewFlowScreen({ postId }: { postId: string }) {
  const context = usePageContext();
  /** What is in sight. No state, as nothing is drawn anew while the reader swipes. */
  const current = useRef<{ page: number; player?: VideoPlayer }>({ page: 0 });
  const { videos, isOffline, loadMore, unstick, begin } = useFeedVideos(
    postId,
    (count) => current.current.page === count - 1,
  );
  const [isGuided, setGuided] = useState(false);
  const isMuted = useSound((isNew) => {
    if (isNew) setGuided(true);
    else void remindOfCosts();
  });
  const models = useMemo(() => videos.map(({ model }) => model), [videos]);

  const idOf = (page: number) => videos[page]?.post.postId;
  const reportProgress = (page: number, player?: VideoPlayer) => {
    const did = idOf(page);
    if (!player?.duration || !did) return;
    const progressbar = (player.position / player.duration).toFixed(3);
    BIReport.report("videopost", "A", { pdid: did, did, dt: "postid", uiName: "postplay", extend1: { progressbar } });
  };
  const flow = useId();
  const arrive = useEffectEvent(({ page }: ChangePageEvent) => {
    if (page !== current.current.page) BIReport.report("videopost", "P", { pdid: idOf(page), rankid: String(page) });
    current.current.page = page;
    if (page === videos.length - 2) void loadMore();
  });
  const change = useEffectEvent(({ player, oldPlayer, oldPage }: ChangeCurrentPlayerEvent) => {
    if (oldPage !== undefined) reportProgress(oldPage, oldPlayer);
    current.current.player = player;
  });
  const leave = useEffectEvent(() => reportProgress(current.current.page, current.current.player));
  useLayoutEffect(() => {
    const { eventBus } = EventBusShared;
    const ends = [
      eventBus.on(ChangePageEvent, (event) => event.flow === flow && arrive(event)),
      eventBus.on(ChangeCurrentPlayerEvent, (event) => event.flow === flow && change(event)),
    ];
    return () => {
      for (const end of ends) end();
      leave();
    };
  }, [flow]);

  const reportFirstFrame = ({ cost }: FirstFrameReport) => {
    const { post } = videos[current.current.page] ?? {};
    if (!post) return;
    const { id, duration, width, height } = post.videoInfo;
    const { bitrate, quality, size } = formOf(post)!;
    void sendMonitorRecord("videoStart", {
      postId: post.postId,
      videoId: id,
      duration,
      bitrate,
      quality,
      size,
      frames: 12,
      resolution: `${width}_${height}`,
      cost,
    });
  };
  const back = () => {
    context.close();
    if (!isOffline) BIReport.report("videopost", "A", { uiName: "back", pdid: idOf(current.current.page) });
  };
  return (
    <Reportable
      data={new ReportableData({ eventType: "P", page: "videopost" })}
      isVisibleReporter
      onReportVisible={(node) => {
        const { page } = current.current;
        const data = { eventType: "P" as const, page: "videopost", pageId: idOf(page), elementIndex: page };
        node.copyWith(new ReportableData(data)).reportVisible();
      }}
    >
      <LikeContainer className={css.page}>
        {isOffline ? (
          <div className={css.offline}>
            <ExceptionWidget.offline padding={`${ppx(144)} 0`} onRetry={() => void begin()} />
          </div>
        ) : (
          models.length > 0 && (
            <div className={css.videos} onTouchEnd={unstick}>
              <ZqPagePlayer
                flow={flow}
                playModels={models}
                mute={isMuted}
                loadingImage={LOADING}
                overlayBuilder={(_, page) => <VideoFeedInteractionView post={videos[page]!.post} />}
                exceptionBuilder={(retry) => (
                  <Button mode="linear" skin="primary" width={ppx(100)} text="点击重试" onTap={retry} />
                )}
                onFirstFrame={reportFirstFrame}
              />
            </div>
          )
        )}
        <div className={css.header}>
          <ZqHeader
            backgroundColor="transparent"
            statusBarType="white"
            leading={<ZqHeaderBackButton color="#fff" onTap={back} />}
          />
        </div>
        {isGuided && models.length > 0 && <MoveUpGuide onFinish={() => void remindOfCosts()} />}
      </LikeContainer>
    </Reportable>
  );
});
