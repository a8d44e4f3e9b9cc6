/*
 * Fills a tabbed page with sample comments, each drawn with its own choice of fields and handlers.
 * The samples are built once, when the module loads, while rowsOf runs on every render because its
 * controllers need the page context. It returns rows of comment, fields and extra props under the
 * title of their tab. The component turns each row into an item and hands the tabs to
 * TabbedSamples.
 */
import type { Comment } from "#components/comment/comment.ts";
import { type CommentFields, fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem, type CommentItemProps, ParagraphCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { User } from "#components/user_info/user.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { openComment } from "#pages/community/post/post_comment_screen.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { TabbedSamples } from "../components/tabbed_samples.tsx";
import { picture } from "../services/picture.ts";
import { REPLIES, sampleComment } from "../services/sample_comments.ts";

/**
 * Stands for the reader in each row, unless the row's extra props bring a userInfo of their own.
 */
const userInfo = User.fromJson({
  userId: "11",
  nickName: "林小满",
  expLevel: 1,
  fansLevel: 4,
  memberType: 3,
  isYearMember: 0,
  changeNameColor: 1,
  avatar: picture("avatar/林小满"),
});

const [REPLY] = REPLIES;
/**
 * Repeated so that the rows with maxLines 2 have text to cut.
 */
const LONG = "灯笼为什么是灭的，看到最后一章才懂。后劲很大，像一杯放凉了的茉莉花茶，第二天想起来还会愣一下。".repeat(3);
/**
 * Holds one reply but counts 10, so a count can be seen that goes beyond the replies at hand.
 */
const answered = { replyList: [REPLY], replyCount: 10 };
const talk = sampleComment("101", { type: 1, content: LONG, isLike: 1, likeCount: 1, canJump: 1, ...answered });
const lonely = sampleComment("102", { type: 1, replyList: [], replyCount: 1 });
const aside = sampleComment("103", { type: 6, paragraphId: "3", ...answered });
const onRole = sampleComment("104", { type: 3 });
const onBookList = sampleComment("105", { type: 4, bookListId: "1092" });
const answer = sampleComment("106", { isOwn: 1, createTime: "4分钟前", content: LONG, replyList: [], replyCount: 0 });
/**
 * Floor 270 is answered by floor 271. The reply is spread into a new object, so the other samples
 * that share REPLY keep its own level.
 */
const floors = sampleComment("107", {
  type: 6,
  paragraphId: "3",
  level: 270,
  emotionId: "0",
  replyList: [{ ...REPLY, level: 271 }],
  replyCount: 1,
});
const short = sampleComment("543357402104266753", { content: "我也是！抱住一起哭", replyList: [], replyCount: 0 });
const pictured = sampleComment("543357402104266752", {
  img: picture("photo/moon-1_1080x1440.jpg"),
  replyList: [{ ...REPLY, hasImg: 1 }],
  replyCount: 4,
  replyCountStr: "1",
});

const MARKS = ["membership", "expLevel", "fansLevel"] as const;
const FULL = ["chapterCard", "paragraphCard", "reply", "like", ...MARKS, "author", "better"] as const;

/**
 * Leaving fields undefined passes no choice to the item. The extra props are spread last and so
 * win over the common ones.
 */
type Row = [comment: Comment, fields?: CommentFields, more?: Partial<CommentItemProps>];

/** Each row as the page of a book, a chapter or the like would show it. */
function rowsOf(context: PageContext): Record<string, Row[]> {
  const of = (comment: Comment) => ({ controller: commentController(context, comment) });
  // Closes the context that is handed to the tapped action, not the page context captured by
  // rowsOf.
  const close = (sheet: PageContext) => sheet.close();
  const choose = () =>
    void Modal.actionSheet(context, [
      { text: "删除", color: "var(--primary1)", onTap: close },
      { text: "举报", onTap: close },
    ]);
  // Makes the props of a comment in a community post. The author's userInfo replaces the sample
  // reader, and the handlers below must follow the spread controller to take its place.
  const post = (comment: Comment) => {
    const open = (replyId?: string) =>
      openComment(context, { commentId: comment.commentId!, postId: "900001", replyId, isSubSheet: true });
    return {
      userInfo: comment.userInfo,
      controller: {
        ...commentController(context, comment, { isInCommunity: true }),
        // Drops whatever the tap passes, so that it can't end up as a replyId. Without one, the
        // screen is opened for the comment alone.
        onTap: () => open(),
        onTapSubReply: ({ replyId }: { replyId?: string }) => open(replyId),
        onLongTap: choose,
      },
    };
  };
  // Keeps the rest of the controller and swaps only onTap, so a tap shows a toast.
  const toasting = { controller: { ...of(talk).controller, onTap: () => Toast.show("comment") } };
  // Keys become the tab titles, in this order. The component looks for 段评 by name, so renaming
  // that key means changing the comparison too.
  return {
    评论: [
      [talk, fieldsOf("like", "reply", ...MARKS), of(talk)],
      [talk, fieldsOf("reply", "like", ...MARKS, "better"), { maxLines: 2 }],
      [talk, fieldsOf("reply", "like", ...MARKS, "better", "subReply"), { maxLines: 2, ...of(talk) }],
      [answer, fieldsOf("membership", "reply", "like"), { maxLines: 2, ...toasting }],
    ],
    书评: [[lonely, undefined, of(lonely)]],
    章段评: [
      [aside, fieldsOf("like", "chapterCard", "membership", "better")],
      [aside, fieldsOf("like", "paragraphCard", "paragraphExpanded")],
      [aside, fieldsOf(...FULL, "subReply", "replyShowInputModel"), of(aside)],
      [floors, fieldsOf(...FULL, "subReplyList", "replyShowInputModel"), of(aside)],
    ],
    角色: [[onRole, undefined, of(onRole)]],
    书单: [[onBookList, undefined, of(onBookList)]],
    帖子: [
      [short, fieldsOf(...MARKS, "author", "reply", "like"), post(short)],
      [
        pictured,
        fieldsOf("reply", "like", ...MARKS, "author", "better", "subReply"),
        { ...post(pictured), replyFields: fieldsOf("membership", "author") },
      ],
    ],
    段评: [[talk, fieldsOf("like", ...MARKS), of(talk)]],
  };
}

/** Comments of every kind. */
export default function CommentItems() {
  const context = usePageContext();
  const tabs = Object.entries(rowsOf(context)).map(([title, rows]) => {
    const Item = title === "段评" ? ParagraphCommentItem : CommentItem;
    // The index serves as key because a tab may show one comment several times: talk fills three
    // rows of 评论, and its id would clash. The rows keep their order, so the index stays with its
    // row.
    const items = rows.map(([comment, fields, more], i) => (
      <Item key={i} comment={comment} fields={fields} userInfo={userInfo} {...more} />
    ));
    return { title, samples: items };
  });
  return <TabbedSamples title="CommentItem" tabs={tabs} />;
}
