import { reaction } from "mobx";
import { useEffect } from "react";
import { useDropDeleted } from "#components/post_item/drop_deleted.ts";
import type { Post } from "#components/post_item/post.ts";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { PostRow } from "#components/post_item/post_row.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import type { ZqAdVerticalSwiperSlide } from "#components/swiper/ad_vertical_swiper.tsx";
import { ReportableZqAdVerticalSwiper } from "#components/swiper/reportable_ad_vertical_swiper.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { selfPosts } from "#pages/community/services/self_posts.ts";
import { api, type TopicType } from "../services/api.ts";

interface TopicDetailPostListProps {
  id: string;
  type: TopicType;
  /** 0: those that many like, 1: the newest. */
  filter: 0 | 1;
  /** Announcements above the posts. */
  slides: readonly ZqAdVerticalSwiperSlide[];
}

/** What is posted about a topic. */
export function TopicDetailPostList(props: TopicDetailPostListProps) {
  const { id, type, filter, slides } = props;
  const navigate = useNavigate();
  const { frame, items, first, removeItems } = useScrollerList(
    ({ pageIndex }) => api.getSocialTagPostList(id, type, filter, pageIndex),
    { idOf: (post) => post.postId },
  );
  useDropDeleted({ items, removeItems });
  useEffect(
    () =>
      reaction(
        () => selfPosts.sent,
        () => void frame.controller.requestRefresh({ needMove: false }),
      ),
    [frame.controller],
  );
  /** Announcements come with the first posts: alone they would hide that the list still loads. */
  const rows: readonly (Post | "slides")[] = first && slides.length ? ["slides", ...items] : items;
  const footer =
    rows.length > 5 ? ScrollerFooter.imageNoMore({ title: "看完了，你也来发一条吧", showArrow: true }) : undefined;
  return (
    <Reportable data={new ReportableData({ page: "socialtagdetail", pageId: id })}>
      <Scroller
        {...frame}
        isEmpty={!rows.length}
        empty={ScrollerEmpty.normal("给大佬递沙发(づ￣3￣)づ╭❤～")}
        footer={footer}
      >
        <LazyList items={rows} itemSize={320}>
          {(row, index) =>
            row === "slides" ? (
              <ReportableZqAdVerticalSwiper key="slides" slides={slides} onSlideTap={({ url = "" }) => navigate(url)} />
            ) : (
              <PostRow key={row.postId} post={row} index={index} fields={POST_FIELDS.feed} disabledTagId={id} />
            )
          }
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
