import { Book } from "#components/book_item/book.ts";
import { BookList } from "#components/book_list/book_list.ts";
import { Comment } from "#components/comment/comment.ts";
import { Post } from "#components/post_item/post.ts";
import { User } from "#components/user_info/user.ts";
import { answer, int, list, type ModelOf, model, one, text } from "#core/model/decode.ts";

const pageOf = <M>(item: ModelOf<M>) => model({ total: int.or(0), isLast: int, items: list(item).or([]) });

/** Who somebody is, as the head of their page shows it. */
export class PersonUser extends model({
  userId: text,
  nickName: text.or(""),
  avatar: text.or(""),
  avatarPendantId: text.or(""),
  avatarPendantImg: text.or(""),
  /** 1: the reader's own page. */
  isOwn: int,
  /** 1: the reader follows them. */
  isRelated: int,
  isAuthor: int.or(0),
  authorId: text,
  expLevel: int.or(0),
  /** 1: the name has the theme's own colour. */
  changeNameColor: int,
  /** The figures come as they are shown. */
  readTimeStr: text.or("0"),
  relateUserNum: text.or("0"),
  fansNum: text.or("0"),
  badgeInfo: one(model({ total: int.or(0) })).required,
}) {}

export class PersonInfo extends model({
  userInfo: one(PersonUser).required,
  /** The first books that they have read. */
  bookShelfInfo: one(pageOf(Book)).required,
  bookListInfo: one(pageOf(BookList)).required,
}) {}

/** How much there is of each kind of comment, as it is shown. */
class CommentCount extends model({ type: int, countStr: text.or("0") }) {}

export class PersonInfoModel extends answer(one(PersonInfo).required) {}
export class ListCountModel extends answer(
  one(model({ commentBannerInfoList: list(CommentCount).required, communityPostNum: int.or(0) })).required,
) {}
export class CommentInfoModel extends answer(
  one(model({ userInfo: one(User), commentInfo: one(pageOf(Comment)).required })).required,
) {}
export class PostInfoModel extends answer(one(pageOf(Post)).required) {}
export class BookListInfoModel extends answer(one(pageOf(BookList)).required) {}
export class BookShelfInfoModel extends answer(one(pageOf(Book)).required) {}

class Medal extends model({ badgeLogo: text, badgeName: text, coverUrl: text, tip: text }) {}
export class BadgeInfoModel extends answer(one(pageOf(Medal)).required) {}
