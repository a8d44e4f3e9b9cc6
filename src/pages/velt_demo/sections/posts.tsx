/*
 * Renders one fixed post once for each entry of POST_FIELDS, so the field presets can be compared
 * on identical content.
 */
import { Post } from "#components/post_item/post.ts";
import { postController } from "#components/post_item/post_controller.ts";
import { POST_FIELDS, PostItem } from "#components/post_item/post_item.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Sample } from "../components/sample.tsx";

/**
 * Decoded once at module load and shared by all samples. The content mixes book and emoji markup
 * with blank lines, one topic name is very long, and the like count of 12345 runs to five digits.
 */
const post = Post.fromJson({
  postId: "1",
  title: "有没有人和我一样，看到灯笼那里就哭了",
  content:
    "[book=10086|长街有灯]第三遍了。前两遍都没有发现，檐下的灯笼从第一章起就是灭的。\n\n后来她每天都去添油，却从来没有点过。直到最后一章，他推开门，说：“灯怎么不亮？”她说：“等你回来点。”\n\n我在地铁上哭得像个傻子，旁边的阿姨给我递了纸巾，问我是不是失恋了。[emoji=1f62d]我说不是，是作者没有心。\n\n有没有同样的好文推荐给我，要古言，要慢热，要哭。",
  socialTagList: [
    { socialTagId: "11", socialTagName: "今天你哭了吗" },
    { socialTagId: "12", socialTagName: "一个名字长得一行放不下的话题到底要怎么显示" },
    { socialTagId: "13", socialTagName: "古言" },
  ],
  userInfo: { userId: "11", nickName: "山有木兮", isAuthor: 1, authorId: "4", isFollowed: 0 },
  commentCount: 12,
  likeCount: 12_345,
  isTop: 1,
  createTime: "3分钟前",
  commentList: [{ id: "5", content: "我也是！抱住一起哭", nickName: "半糖去冰", userId: "12" }],
});

export default function Posts() {
  const context = usePageContext();
  // A preset added to POST_FIELDS appears here by itself, its name serving as both title and key.
  // Each item gets its own controller over the same post object.
  return Object.entries(POST_FIELDS).map(([name, fields]) => (
    <Sample key={name} title={name} isWide>
      <PostItem post={post} fields={fields} controller={postController(context, post)} />
    </Sample>
  ));
}
