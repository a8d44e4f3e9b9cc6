import { Comment } from "#components/comment/comment.ts";
import { Reply } from "#components/comment/reply.ts";
import { User } from "#components/user_info/user.ts";
import { answer, by, extras, flag, int, list, type ModelOf, model, one, text } from "#core/model/decode.ts";

const page = { total: int, isLast: int };
const comments = list(Comment).or([]);
/** A user or comment that may be missing is an empty map at times. */
const ifAny = <M>(read: ModelOf<M>) => by((found): M | undefined => (found ? read.fromJson(found) : undefined));

export class BookRole extends model({
  roleId: text,
  roleName: text,
  bookRank: int,
  bookRankStr: text,
  popular: one(model({ unit: text, count: text })).required,
}) {}

export class BookFan extends model({ userId: text, userAvatar: text }) {}

export class BookRoleInfoModel extends answer(
  one(model({ roleList: extras(BookRole).required, fansGroup: extras(BookFan).required })).required,
) {}

/** One line of the strip of gifts. */
export class BookGift extends model({ nickName: text, avatar: text, comment: text, isAuthor: int, authorId: text }) {}

export class CommentInfoModel extends answer(
  one(model({ giftSquare: extras(BookGift).required, total: int, isLast: flag, items: comments })).required,
) {}

export class GiftListModel extends answer(one(model({ total: int, isLast: flag, items: comments })).required) {}

export class CommentDetailInfoModel extends answer(
  one(model({ total: int, isLast: flag, comment: ifAny(Comment), items: list(Reply).or([]) })).required,
) {}

export class ChapterInfoModel extends answer(one(model({ ...page, items: comments })).required) {}

export class ChapterCommentListModel extends answer(one(model({ ...page, isAuthor: int, items: comments })).required) {}

export class ParagraphCommentListModel extends answer(
  one(model({ ...page, isAuthor: int, items: comments, hotCommentList: extras(Comment).or([]) })).required,
) {}

export class AuthorCommentModel extends answer(ifAny(Comment)) {}

export class BaseUserInfoModel extends answer(ifAny(User)) {}

/** How many chose a mood, and whether the reader did. */
class EmotionCount extends model({ emotionId: text, emotionCnt: int, isLike: int }) {}

export class EmotionCountModel extends answer(
  one(model({ emotionList: list(EmotionCount).required, commentCnt: int })).required,
) {}

export class EmotionListModel extends answer(one(model({ ...page, items: list(User).or([]) })).required) {}
