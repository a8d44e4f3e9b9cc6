import { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem, ParagraphCommentItem, SubCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { writeComment } from "#components/comment/write_comment.ts";
import { LikeButton } from "#components/like_button/like_button.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { Toast } from "#core/modal/toast.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Sample } from "../components/sample.tsx";

const REPLIES = [
  {
    replyId: "r1",
    content: "第三章就埋下了，我翻回去看了。",
    nickName: "半糖去冰",
    userId: "12",
    createTime: "昨天",
    likeCount: 3,
  },
  {
    replyId: "r2",
    content: "作者大大来了[emoji=1f600]",
    nickName: "山有木兮",
    isAuthor: 1,
    authorId: "4",
    replyUserId: "12",
    replyUserName: "半糖去冰",
    createTime: "刚刚",
  },
];

const BASE = {
  content: "灯笼为什么是灭的，看到最后一章才懂。后劲很大，像一杯放凉了的茉莉花茶。",
  nickName: "林小满",
  userId: "11",
  expLevel: 12,
  createTime: "3分钟前",
  likeCount: 28,
  replyCount: 5,
  replyList: REPLIES,
  bookId: "1",
  chapterId: "3",
  bookName: "长街有灯",
  authorName: "山有木兮",
  bookStatusStr: "连载",
  wordsCountStr: "86万字",
  chapterName: "第三章 风雪夜归人",
  paragraphContent:
    "她把灯笼挂在檐下，又看了看天色。雪还没有停，巷子口的脚印已经被盖住了。有人在远处敲了三下梆子，她数着，一，二，三，然后把门轻轻掩上，没有落锁。",
  roleId: "2",
  roleName: "沈青梧",
  bookListName: "睡前读两章",
};

const comment = (id: string, json: object = {}) => Comment.fromJson({ ...BASE, id, ...json });

const COMMENTS: [string, Comment, ReturnType<typeof fieldsOf>?][] = [
  ["书评", comment("1", { type: 1, better: 1, replyUserName: "白茶清欢", isHotComment: 1 })],
  [
    "章评",
    comment("2", { type: 5, authorLikeStr: "作者赞过", level: 12 }),
    fieldsOf(
      "like",
      "reply",
      "level",
      "authorLike",
      "chapterCard",
      "paragraphCard",
      "paragraphExpanded",
      "subReply",
      "membership",
      "expLevel",
    ),
  ],
  ["角色", comment("3", { type: 3, isLike: 1, likeCount: 12_345 })],
  ["书单", comment("4", { type: 4 })],
  ["回复", comment("5", { isHighlight: true }), fieldsOf("like", "reply", "subReplyList", "membership", "expLevel")],
];

const ANSWERS = fieldsOf("like", "replyShowInputModel", "membership");

export default function Comments() {
  const context = usePageContext();
  const controllerOf = (comment: Comment) => ({
    ...commentController(context, comment),
    onLongTap: () => Toast.show("长按"),
  });
  return (
    <>
      {COMMENTS.map(([title, comment, fields]) => (
        <Sample key={title} title={title} isWide>
          <CommentItem comment={comment} fields={fields} replyFields={ANSWERS} controller={controllerOf(comment)} />
        </Sample>
      ))}
      <Sample title="段评" isWide>
        <ParagraphCommentItem
          comment={comment("6")}
          fields={fieldsOf("like", "reply", "subReplyList", "membership", "expLevel")}
          replyFields={ANSWERS}
          controller={controllerOf(comment("6"))}
        />
      </Sample>
      <Sample title="卡片里的评论" isWide>
        <SubCommentItem comment={comment("7")} fields={fieldsOf("expLevel", "hotTip")} />
      </Sample>
      <Sample title="写评论" isWide>
        <FooterInputBtn
          placeholder="回复评论"
          onTap={() =>
            void writeComment(context, {
              draft: draftOf("demo"),
              title: "回复评论",
              placeholder: "说说你的想法",
              minLength: 1,
              maxLength: 150,
              success: "回复成功",
              send: async () => {},
            })
          }
        />
      </Sample>
      <Sample title="点赞">
        <LikeContainer>
          <LikeButton isLiked={false} likeCount={0} onLike={async () => {}} />
        </LikeContainer>
        <LikeButton isLiked likeCount={128} isLarge onLike={async () => Promise.reject(new Error("no"))} />
      </Sample>
    </>
  );
}
