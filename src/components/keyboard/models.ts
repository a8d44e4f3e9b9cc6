import { answer, extras, int, list, map, model, one, text } from "#core/model/decode.ts";

/** A pack of emoticons, from the service or as it is stored on the device. */
export class PackInfo extends model({
  packId: text,
  /** 4: large emoticons. */
  emojiType: int,
  /** Its picture. */
  smallUrl: text.from("smallUrl", "thumbnailUrl"),
  /** 1: for members. */
  type: int.or(-1),
}) {}

class PackUserInfo extends model({ userId: text, isMember: int }) {}

export class EmoticonPackModelData extends model({
  /** Grows when there are new packs. */
  lastCreateTime: int.or(0),
  userInfo: one(PackUserInfo).required,
  useInfo: map.required,
  items: extras(PackInfo).or([]),
}) {}

export class EmoticonPackModel extends answer(one(EmoticonPackModelData).required) {}

export class EmoticonInfo extends model({
  emojiId: text,
  emojiSmallImage: text.or(""),
  emojiMainImage: text.or(""),
  meaning: text.or(""),
}) {}

class PackListModelData extends model({ total: int, isLast: int, items: list(EmoticonInfo).or([]) }) {}

export class PackListModel extends answer(one(PackListModelData).required) {}

/** A background for comments. */
export class Decorate extends model({
  id: text,
  name: text,
  imgUrl: text,
  /** 3: for members, 4: for year members, else for everyone. */
  type: int,
}) {}

class Decorates extends model({ items: extras(Decorate).or([]) }) {}

export class DecorateUserInfo extends model({
  /** The background in use. */
  bgcId: text.or(""),
  isMember: int,
  isYearMember: int,
}) {}

class DecorateListModelData extends model({
  userInfo: one(DecorateUserInfo).required,
  obtainBgcsInfo: one(Decorates).required,
  memberInfo: one(Decorates).required,
}) {}

export class DecorateListModel extends answer(one(DecorateListModelData).required) {}
