import { answer, id, int, list, model, one, rawList, text } from "#core/model/decode.ts";

class SubTag extends model({
  tagId: text,
  tagName: text,
  /** 1: its label bears a flame. */
  isHot: int,
}) {}

export class RankTag extends model({ tagId: text, tagName: text, subTagList: list(SubTag).required }) {}

/** One kind of rank, each with its own tags. */
export class OperationTagType extends model({ value: text, name: text, tagList: list(RankTag).required }) {}

class RankTagListModelData extends model({ operationTagTypeList: list(OperationTagType).required }) {}

export class RankTagListModel extends answer(one(RankTagListModelData).required) {}

export class RankPeriod extends model({
  periodId: int,
  periodName: text,
  order: int,
  /** Explains the rank in the place of its description. */
  periodDesc: text,
}) {}

export class Rank extends model({
  rankId: text,
  rankName: text,
  /** A line parts ranks of different groups. */
  groupId: int,
  description: text,
  order: int,
  /** 1: there are past issues. */
  isPast: int,
  isPeriod: int,
  periodList: list(RankPeriod).required,
  /** 1: `scoreIcon` says what the rank counts. */
  isShowScore: int,
  scoreIcon: text,
}) {
  /** The period of this id, else the first one. */
  getPeriod(periodId: number | undefined) {
    return this.periodList.find((period) => period.periodId === periodId) ?? this.periodList[0];
  }
}

class RankRankListModelData extends model({ tagId: text, subTagId: text, rankList: list(Rank).required }) {}

export class RankRankListModel extends answer(one(RankRankListModelData).required) {}

class RankBookListModelData extends model({
  isLast: int,
  tagId: id,
  subTagId: id,
  rankId: text,
  rankPeriod: int,
  items: rawList,
}) {}

export class RankBookListModel extends answer(one(RankBookListModelData).required) {}
