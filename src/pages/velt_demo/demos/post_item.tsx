/*
 * Shows one sample post with three sets of fields, a tab for each. TABS says how many cards a tab
 * holds and which fields they show. For each card, post() builds a new Post, which goes both to
 * the item and to its controller.
 */
import { Post } from "#components/post_item/post.ts";
import { postController } from "#components/post_item/post_controller.ts";
import { type PostFields, PostItem } from "#components/post_item/post_item.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { TabbedSamples } from "../components/tabbed_samples.tsx";
import { picture } from "../services/picture.ts";
import { run } from "../services/sample_text.ts";

/**
 * Post content is a JSON list of runs rather than plain text, so even a single sentence is wrapped
 * in a list and serialised.
 */
const text = (words: string) => JSON.stringify([run(1, words)]);
const PHOTOS = ["moon", "city", "forest", "rain", "lanterns", "fields"];
const TOPICS = ["今天你哭了吗", "古言白月光", "求同款", "深夜书荒互助会", "完结撒花"];

/**
 * A function rather than a constant, so cards don't share one Post object. Topic ids count up from
 * 5001, which gives the five topics 5001 to 5005. createTimeOrigin, read as milliseconds, falls on
 * the day that createTime spells out, so change the two together.
 */
const post = () =>
  Post.fromJson({
    postId: "422085156275290112",
    title: "有没有人和我一样，看到灯笼那里就哭了",
    content: text("第三遍了。前两遍都没有发现，檐下的灯笼从第一章起就是灭的。后来她每天都去添油，却从来没有点过。"),
    imgList: PHOTOS.map((name) => picture(`photo/${name}-1_1200x1200.jpg`)),
    createTime: "2019年12月11日",
    createTimeOrigin: 1_576_059_119_000,
    commentCountStr: "4",
    commentCount: 4,
    likeCountStr: "",
    likeCount: 0,
    isLike: 0,
    isOwn: 0,
    isAnonymous: 0,
    socialTagList: TOPICS.map((socialTagName, i) => ({ socialTagId: String(5001 + i), socialTagName })),
    userInfo: {
      userId: "813120048625",
      nickName: "山有木兮",
      avatar: picture("avatar/山有木兮"),
      pendantUrl: "",
      expLevel: 3,
      memberType: 3,
    },
    commentList: [
      {
        commentId: "422085156275290113",
        commentUserId: "12",
        commentNickName: "半糖去冰",
        commentAvatar: picture("avatar/半糖去冰"),
        createTime: "2019年12月11日",
        hasImg: 0,
        label: "热评",
        commentContent: text("我也是！抱住一起哭"),
      },
    ],
  });

const TABS: [title: string, count: number, fields: PostFields][] = [
  ["Default", 2, { comment: true }],
  ["User at Top", 2, { userInHead: true, createTime: true, comment: true }],
  ["Full", 1, { userInHead: true, follow: true, detail: true }],
];

/** A post in a feed, among those of one reader, and on its own page. */
export default function PostItems() {
  const context = usePageContext();
  const tabs = TABS.map(([title, count, fields]) => {
    const cards = Array.from({ length: count }, (_, i) => {
      // Kept in a variable because the controller must act on the same object that the item shows.
      const card = post();
      return <PostItem key={i} post={card} fields={fields} controller={postController(context, card)} />;
    });
    return { title, samples: cards };
  });
  return <TabbedSamples title="PostItem" tabs={tabs} />;
}
