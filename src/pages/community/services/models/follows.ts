import { User } from "#components/user_info/user.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";
import { HotTags } from "./topics.ts";

const some = text.or("");

/** How many tags, topics and people somebody follows. */
export class FocusCountModel extends answer(
  one(model({ followTagCount: int.or(0), followTopicCount: int.or(0), followUserCount: int.or(0) })).required,
) {}

/** A tag or a topic that somebody follows. */
export class FollowedTag extends model({
  socialTagId: text.required,
  socialTagName: some,
  socialTagImg: text,
  discussCountStr: some,
  readCountStr: some,
  postCount: int.or(0),
}) {}

export class FocusTopicModel extends answer(
  one(model({ total: int.or(0), isLast: int, items: list(FollowedTag).required })).required,
) {}

export class FocusUserModel extends answer(
  one(model({ total: int.or(0), isLast: int, items: list(User).or([]) })).required,
) {}

export class FocusHotTagModel extends answer(one(model({ hotSocialTagInfo: one(HotTags).required })).required) {}
