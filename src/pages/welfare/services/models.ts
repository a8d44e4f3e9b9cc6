import { answer, extras, flag, id, int, list, model, one, text } from "#core/model/decode.ts";

/** Something that earns a reward. `status`: 0 to be done, 1 done and not paid out yet, 2 paid out. */
export class DailyTask extends model({
  id: id.or(""),
  /** 1: once, 2: every day. */
  type: int,
  status: int,
  name: text,
  desc: text.or(""),
  defaultBtn: text,
  /** Where it is done. */
  actionUrl: text,
  /** In minutes. */
  needReadingTime: int.or(0),
  hadReadingTime: int.or(0),
  needSubscribeChapters: int.or(0),
  hadSubscribeChapters: int.or(0),
  stepDescriptions: list(text),
  /** How many steps are done. */
  stepStatusIndex: int.or(0),
}) {}

export class Activity extends model({ title: text, imgUrl: text, linkUrl: text, desc: text }) {}

/** A box that opens at its hour. */
export class NewTreasure extends model({ status: int, buttonContent: text, openTime: text }) {}

/** Who reads, on which phone: each of the five is 1 for yes. */
export class WelfareInfo extends model({
  isUserLogin: int,
  isUserWithinNewPeriod: int,
  isDeviceHavaGetWelfare: int,
  isDeviceWithinNewPeriod: int,
  isNewDeviceWithinThirty: int,
  newWelfareInfo: one(
    model({
      /** What is left of the free days, in milliseconds. */
      welfareExpiredCountdown: int.or(0),
      welfareDurationDay: int,
    }),
  ),
  treasureBox: one(model({ boxList: extras(NewTreasure) })),
  everyDayTask: extras(DailyTask),
}) {}

class Prize extends model({ type: int, count: int.or(0), name: text }) {}
class Reward extends model({ type: int, number: int.or(0) }) {}
class Record extends model({ recordId: text, time: text, rewardDesc: text.or(""), desc: text }) {}

export class WelfareInfoModel extends answer(one(WelfareInfo).required) {}
export class OpenTreasureBoxModel extends answer(
  one(model({ prizeList: extras(Prize).required, boxList: extras(NewTreasure) })).required,
) {}
export class DailyTaskReceiveModel extends answer(one(model({ rewards: extras(Reward).required })).required) {}
export class PublicBindInfoModel extends answer(
  one(
    model({
      /** 1: the reader follows the service's account. */
      isInPublicAccount: int,
    }),
  ).required,
) {}
export class DailyTaskHistoryModel extends answer(one(model({ isLast: int, items: list(Record).required })).required) {}
export class ActivityModel extends answer(one(model({ isLast: int, items: extras(Activity) })).required) {}

/** What the app says of ways to log in. */
export class HasWechat extends model({ hasWechat: flag.or(false) }) {}
export class HasIos extends model({ hasIos: flag.or(false) }) {}
export class UnionId extends model({ unionId: text.required }) {}
