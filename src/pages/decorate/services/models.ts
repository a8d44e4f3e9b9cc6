import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { answer, extras, int, list, type ModelOf, model, one, raw, text } from "#core/model/decode.ts";
import { Background, Bgc, Emoji, Pendant, Theme } from "./decorations.ts";

/** `userInfo` is for `decorationUser.learn`. */
const withUser = { userInfo: raw };

/** A titled part of a tab, which has others: when none of its items can be read, they still show. */
const section = <M>(item: ModelOf<M>) => one(model({ title: text.or(""), items: extras(item).or([]) }));

/** A tab of the shop: what is recommended, what comes with the membership, and what an activity gives. */
function tab<M>(item: ModelOf<M>) {
  const items = section(item);
  return answer(one(model({ ...withUser, recommendInfo: items, memberInfo: items, actInfo: items })).required);
}

/** What the reader owns of one kind: all of it stands in one part. */
function myTab<M>(item: ModelOf<M>) {
  const useInfo = one(model({ title: text.or(""), items: list(item).or([]) }));
  return answer(one(model({ ...withUser, useInfo })).required);
}

export class PendantTabModel extends tab(Pendant) {}
export class BackgroundTabModel extends tab(Background) {}
export class ThemeTabModel extends tab(Theme) {}
export class BgcTabModel extends tab(Bgc) {}
export class MyPendantTabModel extends myTab(Pendant) {}
export class MyBackgroundTabModel extends myTab(Background) {}
export class MyThemeTabModel extends myTab(Theme) {}
export class MyBgcTabModel extends myTab(Bgc) {}

/** Packs come from no activity. */
export class EmojiTabModel extends answer(
  one(model({ ...withUser, recommendInfo: section(Emoji), memberInfo: section(Emoji) })).required,
) {}

/** Something of every kind: one that can't be read costs none of the others. */
export class Recommended extends model({
  title: text.or(""),
  pendantList: extras(Pendant).or([]),
  bgcList: extras(Bgc).or([]),
  emojiList: extras(Emoji).or([]),
  backgroundList: extras(Background).or([]),
  themeList: extras(Theme).or([]),
}) {}

class RecommendTabModelData extends model({
  ...withUser,
  adList: extras(ZqSwiperSlide).or([]),
  recommendInfo: one(Recommended),
  memberInfo: one(Recommended),
}) {}

export class RecommendTabModel extends answer(one(RecommendTabModelData).required) {}

export class ThemeModel extends answer(one(model({ ...withUser, themeInfo: one(Theme) })).required) {}

export class BackgroundModel extends answer(one(model({ ...withUser, backgroundInfo: one(Background) })).required) {}

class EmojiPackInfo extends model({
  name: text,
  desc: text,
  remark: text,
  status: int,
  type: int,
  /** 4: large emoticons. */
  emojiType: int,
}) {}

export class EmojiDetailModel extends answer(one(model({ emojiPackInfo: one(EmojiPackInfo) })).required) {}
