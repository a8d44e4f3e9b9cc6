import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem, ParagraphCommentItem, SubCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { writeComment } from "#components/comment/write_comment.ts";
import { draftOf } from "#core/draft/draft_of.ts";
import { Toast } from "#core/modal/toast.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Sample } from "../components/sample.tsx";
import { sampleComment } from "../services/sample_comments.ts";

const COMMENTS: [string, Comment, ReturnType<typeof fieldsOf>?][] = [
  ["书评", sampleComment("1", { type: 1, better: 1, replyUserName: "白茶清欢", isHotComment: 1 })],
  [
    "章评",
    sampleComment("2", { type: 5, authorLikeStr: "作者赞过", level: 12 }),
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
  ["角色", sampleComment("3", { type: 3, isLike: 1, likeCount: 12_345 })],
  ["书单", sampleComment("4", { type: 4 })],
  [
    "回复",
    sampleComment("5", { isHighlight: true }),
    fieldsOf("like", "reply", "subReplyList", "membership", "expLevel"),
  ],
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
          comment={sampleComment("6")}
          fields={fieldsOf("like", "reply", "subReplyList", "membership", "expLevel")}
          replyFields={ANSWERS}
          controller={controllerOf(sampleComment("6"))}
        />
      </Sample>
      <Sample title="卡片里的评论" isWide>
        <SubCommentItem comment={sampleComment("7")} fields={fieldsOf("expLevel", "hotTip")} />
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
    </>
  );
}
