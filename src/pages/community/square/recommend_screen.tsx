/*
 * Shows three lists of posts under one set of tabs, below a banner and a block of topics. The
 * list's order value is the index of the chosen tab, and the loader picks its request by it. What
 * each tab has loaded is kept in a map, so that coming back to a tab restores its posts without a
 * request, while a first-page load in any other case starts that tab afresh. The map is emptied
 * when the reader changes.
 */
import { useRef, useState } from "react";
import type { Post } from "#components/post_item/post.ts";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { openActivity } from "#core/activity.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Banner } from "../components/banner.tsx";
import { Feed } from "../components/feed.tsx";
import { WeeklyTopics } from "../components/weekly_topics.tsx";
import { feeds } from "../services/feeds.ts";
import { NewContent, recommendedTip } from "../services/new_content.ts";
import css from "./recommend_screen.module.css";

/**
 * LABELS, KEYS and HOT share one order, and an index into them is also the source that loadPosts
 * takes; move an entry in one and the others must follow.
 */
const LABELS = ["精选", "最新", "热门"];
const KEYS = ["selected", "new", "hot"];
const HOT = 2;

const openTopicRanks = () => openActivity("859105249");

/** A list of posts as far as it was loaded, for the reader who comes back to it. */
interface Kept {
  posts: readonly Post[];
  /**
   * The number of the last page fetched for this tab, which can be ahead of the list's own
   * pageIndex.
   */
  pages: number;
}

type Base = Awaited<ReturnType<typeof feeds.getRecommendBase>>["data"];

async function loadPosts(source: number, page: number) {
  // The hot list takes no page number, only 0 for the first load and 1 for any later one. The
  // other two are counted from 1 by the service: tab 0 asks for child 1, tab 1 for child 2.
  const { data } = await (source === HOT
    ? feeds.getRecommended(page === 1 ? 0 : 1)
    : feeds.getRecommendedChild(source + 1, page));
  return data.items;
}

/** The tab that the square opens on: one of three lists of posts, below what is talked about. */
export function RecommendScreen() {
  const [base, setBase] = useState<Base>();
  const [kept] = useState(() => new Map<number, Kept>());
  const [news] = useState(() => new NewContent(recommendedTip));
  // Set by choose and used up by the next load. It is what tells a return to a tab from a pull to
  // refresh, which must go to the service although posts are kept.
  const isReturning = useRef(false);
  useForgetWithReader(() => kept.clear());

  const {
    frame,
    items,
    order: source,
    show,
  } = useScrollerList(
    async ({ pageIndex, signal, order: source }) => {
      const known = kept.get(source);
      if (isReturning.current && known) {
        isReturning.current = false;
        return { items: known.posts };
      }
      if (pageIndex > 1) {
        // The page comes from what is kept, not from pageIndex: after a return with 3 pages
        // restored as one, the list asks for its page 2, and page 4 has to be loaded.
        const { posts: before, pages } = known ?? { posts: [], pages: 0 };
        const posts = await loadPosts(source, pages + 1);
        // An aborted load does not count as a page, so the same one is asked for again.
        if (!signal.aborted) kept.set(source, { posts: [...before, ...posts], pages: pages + 1 });
        return { items: posts };
      }
      const [{ data }, posts] = await Promise.all([feeds.getRecommendBase(), loadPosts(source, 1)]);
      if (!signal.aborted) {
        setBase(data);
        news.update(posts);
        // Drops the further pages kept before, as they followed on from an older first page.
        kept.set(source, { posts, pages: 1 });
      }
      return { items: posts };
    },
    { isTimed: true, idOf: (post) => post.postId, order: 0 },
  );

  const choose = (index: number) => {
    if (index === source) return;
    // Has to be set before show starts the load. A tab never opened, or one kept without posts,
    // gives false and is loaded from the service.
    isReturning.current = !!kept.get(index)?.posts.length;
    void show(index);
  };
  const { adList, socialTagInfo } = base ?? {};
  const lead = (
    <>
      <Banner slides={adList} />
      {socialTagInfo && socialTagInfo.items.length > 0 && (
        <WeeklyTopics
          title={socialTagInfo.title ?? "话题榜"}
          topics={socialTagInfo.items}
          action="话题榜"
          onTapAction={() => void openTopicRanks()}
        />
      )}
      {items.length > 0 && (
        <div className={css.sources} role="tablist">
          {LABELS.map((label, i) => (
            <Reportable key={label} data={new ReportableData({ element: "tab", elementId: KEYS[i] })}>
              {(node) => (
                <button
                  type="button"
                  role="tab"
                  aria-selected={i === source}
                  className={css.source}
                  onClick={node.onTap(() => choose(i))}
                >
                  {label}
                </button>
              )}
            </Reportable>
          ))}
        </div>
      )}
    </>
  );
  return (
    <Feed
      page="hubrecommend"
      pageId={KEYS[source]}
      frame={frame}
      posts={items}
      fields={POST_FIELDS.recommended}
      tip={news.tip}
      lead={lead}
      empty="暂无新内容"
    />
  );
}
