import { answer, by, extras, flag, int, list, model, one, real, text } from "#core/model/decode.ts";

const some = text.or("");

class SquareTab extends model({ tabId: int.required, tabName: some }) {}

/** The tabs that the service adds to the square, in their order. */
export class TabListModel extends answer(one(model({ tabList: list(SquareTab).required })).required) {}

/** A tag or a topic by its id and name. */
export class TagName extends model({ socialTagId: text.required, socialTagName: text.required }) {}

/** A tag as lists show it. */
export class TagCard extends model({
  socialTagId: text.required,
  socialTagName: some,
  discussCountStr: some,
  /** 1: the reader follows it. */
  isFollowed: int,
}) {}

export class HotTags extends model({ title: text, items: extras(TagCard).required }) {}

export class TagListModel extends answer(
  one(model({ total: int, pageIndex: int, isLast: int, items: list(TagCard).required })).required,
) {}

class PostWriter extends model({
  userId: text,
  nickName: some,
  avatar: text,
  membershipImg: text,
  /** The width of that picture over its height. */
  membershipImgRatio: real,
  pendantUrl: text,
}) {}

/** A post that stands for its topic. */
export class TopicPost extends model({
  postId: text,
  title: some,
  content: some,
  userInfo: by((found) => PostWriter.fromJson(found ?? {})),
}) {}

export class TopicCard extends model({
  socialTagId: text.required,
  socialTagName: some,
  socialTagImg: text,
  discussCountStr: some,
  readCountStr: some,
  postInfo: one(TopicPost),
}) {}

export class TopicListModel extends answer(
  one(model({ isLast: int, canCreateTopic: flag, items: list(TopicCard).required })).required,
) {}

/** What a new post could be about. */
export class RecommendTagModel extends answer(
  one(
    model({
      defaultTag: extras(TagName),
      recommendList: extras(TagName).required,
      /** 1: the reader is an author. */
      isAuthor: int,
      canCreateTopic: flag,
    }),
  ).required,
) {}
