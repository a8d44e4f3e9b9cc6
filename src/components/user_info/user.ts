import { int, model, text } from "#core/model/decode.ts";

/** Whoever wrote something, followed someone or stands in a rank, as far as their line shows it. */
export class User extends model({
  userId: text,
  nickName: text.from("nickName", "userName"),
  avatar: text.from("avatar", "userAvatar"),
  pendantId: text,
  pendantUrl: text,
  /** 1: what they wrote is featured. */
  better: int,
  expLevel: int,
  /** Of the book that it is about. */
  fansLevel: int.from("fansLevel", "fanslevel"),
  /** 1: the name has the theme's own colour. */
  changeNameColor: int,
  /** The background of their comments. */
  bgcId: text,
  /** 1: a membership of the earlier kind, 3: of the present one. */
  memberType: int,
  isYearMember: int,
  authorId: text,
  isAuthor: int,
  isFollowed: int,
  endanCount: int.from("endanCount", "point"),
  fansCountStr: text.from("fansCountStr", "fansNum"),
  postCountStr: text.from("postCountStr", "postNum"),
  /** The mood that they chose. */
  emotionId: text,
  createTime: text,
}) {}

/** Which marks a line shows beside the name. */
export interface UserFields {
  better?: boolean;
  expLevel?: boolean;
  fansLevel?: boolean;
  membership?: boolean;
  author?: boolean;
  authorwords?: boolean;
  /** Leaves room at the end for the background of a comment. */
  decorateBg?: boolean;
}
