import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from "react";
import { GotoTopEvent } from "#components/events/goto_top_event.ts";
import type { Post } from "#components/post_item/post.ts";
import type { PostFields } from "#components/post_item/post_item.tsx";
import { PostRow } from "#components/post_item/post_row.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { useScrollHost } from "#components/scroller/scroll_host.ts";
import {
  LazyList,
  Scroller,
  ScrollerEmpty,
  ScrollerFooter,
  ScrollerHeader,
  type ScrollerLoad,
  type useScrollerList,
} from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import css from "./feed.module.css";

/** A feed that was loaded longer ago is loaded again when the reader comes back to it. */
const FRESH = 1800_000;
const BELOW = "calc(var(--insetBottom) + var(--tabBarHeight))";

/** Told how far the feed in sight has been scrolled, in pixels. */
export const FeedScrolled = createContext<(offset: number) => void>(() => {});

/** Stands in the feed's list: goes to its top when the tab is tapped again, and tells of its scrolling. */
function FollowFeed({ isVisible }: { isVisible: () => boolean }) {
  const host = useScrollHost()!;
  const tell = useEffectEvent(use(FeedScrolled));
  const mayMove = useEffectEvent(isVisible);
  useEffect(() => {
    const list = host.element.current!;
    const onScroll = () => tell(list.scrollTop);
    list.addEventListener("scroll", onScroll, { passive: true });
    const unfollow = Application.eventBus.on(GotoTopEvent, ({ name }) => {
      if (name === "GotoCommunityTop" && mayMove()) list.scrollTo({ top: 0, behavior: "smooth" });
    });
    return () => {
      list.removeEventListener("scroll", onScroll);
      unfollow();
    };
  }, [host]);
  return null;
}

type Frame = ReturnType<typeof useScrollerList>["frame"];

interface FeedProps {
  /** The page's name and type, as reports have them. */
  page: string;
  pageId?: string;
  frame: Frame;
  posts: readonly Post[];
  /** One of `POST_FIELDS`. */
  fields: PostFields;
  /** What the last refresh has brought. */
  tip?: string;
  /** Above the posts. */
  lead?: ReactNode;
  /** Said when there are no posts. */
  empty: string;
  /** Told whenever the reader comes to it. */
  onShow?: () => void;
}

/** A tab of the square: posts below what else the tab has to say. */
export function Feed(props: FeedProps) {
  const { page, pageId, frame, posts, fields, tip, lead, empty, onShow } = props;
  const isVisible = useRef(false);
  const loadedAt = useRef(Date.now());

  const onLoad = async (load: ScrollerLoad) => {
    if (load.pageIndex === 1) loadedAt.current = Date.now();
    await frame.onLoad(load);
  };
  const show = () => {
    isVisible.current = true;
    if (Date.now() - loadedAt.current > FRESH) void frame.controller.requestRefresh({ duration: 250 });
    onShow?.();
  };
  const header = tip && (
    <ScrollerHeader
      completeDuration={2000}
      completedChild={
        <p className={css.tip}>
          <span>{tip}</span>
        </p>
      }
    />
  );
  // It stands in for posts, too, while others load that the reader has chosen in the lead.
  const emptyWith = posts.length ? emptyUnderHead : ScrollerEmpty.normal;
  const footer =
    posts.length > 5 ? (
      ScrollerFooter.imageNoMore({ title: "看完了，你也来写一段吧", showArrow: true, margin: { bottom: BELOW } })
    ) : (
      <ScrollerFooter margin={{ bottom: BELOW }} />
    );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page, pageType: "hubsquare", pageId })} isVisibleReporter>
      <VisibilityWrapper onVisible={show} onInvisible={() => (isVisible.current = false)}>
        <div className={css.feed}>
          <Scroller
            {...frame}
            onLoad={onLoad}
            isEmpty={!posts.length}
            header={header || undefined}
            footer={footer}
            empty={emptyWith(empty)}
            lead={
              <>
                <FollowFeed isVisible={() => isVisible.current} />
                {lead}
              </>
            }
          >
            <LazyList items={posts} itemSize={320}>
              {(post, index) => <PostRow key={post.postId} post={post} index={index} fields={fields} />}
            </LazyList>
          </Scroller>
        </div>
      </VisibilityWrapper>
    </Reportable>
  );
}
