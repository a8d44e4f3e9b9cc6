import { LimitFreeBooks, NewBookReadList, Roles, Section } from "#components/store_modules/models/section.ts";
import { answer, int, list, model, one, rawList, text } from "#core/model/decode.ts";

/** The book whose cover stands for an entrance, and the colour of its card. */
export class Entrance extends model({
  bookId: text,
  bookColor: text,
  /** Not 0: the entrance bears the members' mark. */
  isShowMemberSign: int,
}) {}

/** An entrance that the editors have set up. */
class ConfiguredEntrance extends model({
  title: text,
  imgUrl: text,
  bookId: text,
  bookColor: text,
  isShowMemberSign: int,
  linkUrl: text,
}) {}

export class StoreIndexModelData extends model({
  userInfo: one(model({ isLogin: int, isMember: int, isShowMember: int })),
  topConfig: list(ConfiguredEntrance),
  customConfig: list(ConfiguredEntrance),
  topAdList: rawList,
  rankEntrance: one(Entrance),
  finishedEntrance: one(Entrance),
  publicationEntrance: one(Entrance),
  freeEntrance: one(Entrance),
  /** Takes the place of a free entrance without a book. */
  freeOptionEntrance: one(Entrance),
  newBookEntrance: one(Entrance),
  serialBookEntrance: one(Entrance),
  latestActList: rawList,
  newbieRanks: one(Section),
  redBooks: one(Section),
  shortSelectedBooks: one(Section),
  editorBooks: one(Section),
  roles: one(Roles),
  limitFreeBooks: one(LimitFreeBooks),
  finishBooks: one(Section),
  ranks: one(Section),
  recommendBookList: one(Section),
  filmPublicationBooks: one(Section),
  fashionBooks: one(Section),
  adList: rawList,
  memberGoldRankBooks: one(Section),
  modernLoveBooks: one(Section),
  ancientLoveBooks: one(Section),
  fantasyFairyBooks: one(Section),
  gameBooks: one(Section),
  pureLoveBooks: one(Section),
  smallCrowdBooks: one(Section),
  tagList: one(Section),
  newBookReadList: one(NewBookReadList),
}) {}

export class StoreIndexModel extends answer(one(StoreIndexModelData).required) {}
