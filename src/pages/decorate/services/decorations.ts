import { isOfService } from "#components/book_cover/cover_address.ts";
import { int, list, model, text } from "#core/model/decode.ts";

/** What can be bought, put on and taken off, as the service numbers it. Packs of emoticons have no number. */
export const kindNumbers = { pendant: 1, background: 2, theme: 3, bgc: 4 };
export type DecorationKind = keyof typeof kindNumbers;

/** How far an item is the reader's own. Any other number: not at all, and its `type` says how it can be had. */
export const DecorationStatus = { owned: 1, inUse: 2, over: 3 } as const;
export const isHad = (status?: number) => status === DecorationStatus.owned || status === DecorationStatus.inUse;

/** A picture in a form that loads fast; nothing for one that doesn't lie with the others. */
const pictureOf = (address: string) => (isOfService(address) ? `${address}?imageMogr2/format/webp` : "");

/** One of the ways to buy an item. */
export class Price extends model({ priceId: text, count: int, timeStr: text, desc: text }) {}

const common = {
  name: text.or(""),
  imgUrl: text.or(""),
  remark: text.or(""),
  status: int.or(0),
  /** How the item can be had: each kind has numbers of its own for it. */
  type: int.or(0),
  /** On the corner; empty: no tag. */
  label: text.or(""),
  priceList: list(Price).or([]),
};
const activity = { actBeginTime: int.or(0), actEndTime: int, actUrl: text.or("") };
const skin = {
  ...common,
  ...activity,
  id: text,
  /** Where the app gets it from, and the stamp of this version. */
  downloadUrl: text.or(""),
  updateTime: int.or(0),
  packageName: text,
  /** 2: for the dark look. */
  applyMode: int.or(0),
};

export class Theme extends model({ ...skin, originImgUrlList: list(text).or([]) }) {
  get displayImgUrl() {
    return pictureOf(this.imgUrl);
  }
  get displayOriginImgUrlList() {
    return this.originImgUrlList.map(pictureOf);
  }
}

/** What the reader reads on. */
export class Background extends model({ ...skin, originImgUrl: text.or(""), config: text }) {
  get displayImgUrl() {
    return pictureOf(this.imgUrl || this.originImgUrl);
  }
  get displayOriginImgUrl() {
    return pictureOf(this.originImgUrl);
  }
}

const worn = { ...common, ...activity, id: text, desc: text.or("") };

/** A frame around the reader's head. */
export class Pendant extends model(worn) {
  get displayImgUrl() {
    return pictureOf(this.imgUrl);
  }
}

/** What lies behind the reader's comments. */
export class Bgc extends model(worn) {
  get displayImgUrl() {
    return pictureOf(this.imgUrl);
  }
}

/** A pack of emoticons. */
export class Emoji extends model({ ...common, packageId: text, desc: text.or(""), emojiType: int.or(0) }) {}
