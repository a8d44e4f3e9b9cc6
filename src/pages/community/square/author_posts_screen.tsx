/*
 * Lists the posts of authors below a banner. The first page fetches the banner and the posts
 * together and updates the tip about new content; later pages fetch posts alone.
 */
import { useState } from "react";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import type { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { Banner } from "../components/banner.tsx";
import { Feed } from "../components/feed.tsx";
import { feeds } from "../services/feeds.ts";
import { NewContent } from "../services/new_content.ts";

function tipOf(place: number) {
  // A negative place gives the open-ended "10+" text, so it has to be tested before the truthiness
  // check below: -1 would pass there as a number. 3 gives "已更新3条新内容" and 0 gives "暂无新内容".
  if (place < 0) return "已更新10+条新内容";
  return place ? `已更新${place}条新内容` : "暂无新内容";
}

/** What authors have posted. */
export function AuthorPostsScreen() {
  const [slides, setSlides] = useState<readonly ZqSwiperSlide[]>();
  const [news] = useState(() => new NewContent(tipOf));
  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) => {
      if (pageIndex > 1) return feeds.getAuthorPosts(pageIndex);
      const [base, page] = await Promise.all([feeds.getAuthorBase(), feeds.getAuthorPosts(1)]);
      // An aborted load must not replace the slides or move the mark that the next tip is measured
      // from.
      if (!signal.aborted) {
        setSlides(base.data.adList);
        news.update(page.data.items);
      }
      return page;
    },
    { isTimed: true, idOf: (post) => post.postId },
  );
  return (
    <Feed
      page="authorposthub"
      frame={frame}
      posts={items}
      fields={POST_FIELDS.author}
      tip={news.tip}
      lead={<Banner slides={slides} />}
      empty="暂无作家帖子"
    />
  );
}
