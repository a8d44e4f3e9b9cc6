import { Comment } from "#components/comment/comment.ts";
import { Reply } from "#components/comment/reply.ts";
import { User } from "#components/user_info/user.ts";
import { answer, flag, int, list, model, one, real, text } from "#core/model/decode.ts";

/** A figure as it is shown: "12.3" and "万". */
class Figure extends model({ unit: text, count: text }) {}

/** A character's words, spoken by an actor. */
export class VoiceClip extends model({ actor: text, voiceId: text, voiceUrl: text, /** In seconds. */ time: int }) {}

class RoleBook extends model({ bookId: text, bookName: text, authorId: text, authorName: text }) {}
class RoleFan extends model({ userId: text, userAvatar: text, pendantUrl: text }) {}
class RoleBadge extends model({ roleBadgeName: text, roleBadgeDesc: text, roleBadgeImg: text }) {}

export class RoleDetail extends model({
  roleId: text,
  roleName: text,
  roleDesc: text,
  /** Some characters have none. */
  book: one(RoleBook),
  /** The place in the rank; 0: not in it. */
  roleRank: int,
  /** 1: male leads, 2: female leads, 3: the others. */
  rankType: int,
  fans: one(Figure).required,
  popular: one(Figure).required,
  /** Those who did most for the character. */
  roleFansGroup: list(RoleFan).or([]),
  voiceList: list(VoiceClip).or([]),
  roleBadgeList: list(RoleBadge).or([]),
}) {}

export class RoleDetailModel extends answer(one(RoleDetail).required) {}

export class RankedRole extends model({
  roleId: text,
  roleName: text,
  popular: one(Figure).required,
  bookId: text,
  bookName: text,
  voiceList: list(VoiceClip).or([]),
  /** How many clips there are in all. */
  voiceTotal: int,
}) {}

export class RankListModel extends answer(one(model({ isLast: int, items: list(RankedRole).required })).required) {}

/** A character that the reader has given something to. */
export class SupportedRole extends model({
  roleId: text,
  roleName: text,
  roleRank: int,
  rankType: int,
  popular: one(model({ unit: text, count: real.required })).required,
}) {}

export class SupportRolesModel extends answer(
  one(model({ isLast: flag.required, items: list(SupportedRole).required })).required,
) {}

export class RoleCommentListModel extends answer(
  one(model({ total: real, isLast: flag, items: list(Comment).or([]) })).required,
) {}

export class RoleCommentDetailModel extends answer(
  one(model({ isLast: flag, comment: one(Comment), items: list(Reply).or([]) })).required,
) {}

export class RoleFansModel extends answer(one(model({ isLast: int, items: list(User).or([]) }))) {}
