import { answer, int, model, one, text, yes } from "#core/model/decode.ts";

export class MemberPopWinModelData extends model({
  isMember: yes,
  popWinImg: text,
  isShowPreposePopWin: int,
  /** Which card to show: 1 the one with automatic renewal, 2 the plain one. */
  popWinType: int,
  popWinOpenMemberText: text,
  popWinAutoOpenMemberText: text,
}) {}

/** Whether and how a reader is offered the membership. */
export class MemberPopWinModel extends answer(one(MemberPopWinModelData).required) {}
