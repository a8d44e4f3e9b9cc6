import { decorateStore } from "#components/keyboard/decorate_store.ts";
import { wornFrames } from "#components/user_info/user_avatar.tsx";
import { int, model, text } from "#core/model/decode.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";

/** The reader as the decoration shop shows them: what they wear, and the coins that they have. */
export class User extends model({
  userId: text,
  avatar: text,
  nickName: text,
  pendantId: text,
  pendantName: text,
  pendantUrl: text,
  pendantDesc: text,
  bgcId: text,
  bgcName: text,
  bgcUrl: text,
  bgcDesc: text,
  /** On iPhones coins are counted apart. */
  worthBalance: int,
  iosWorthBalance: int,
}) {}

/** What the service keeps as the reader's own look. */
export type Worn = "pendant" | "bgc";

interface WornItem {
  id?: string;
  name?: string;
  imgUrl?: string;
  desc?: string;
}

/** There is one reader, under this id. */
const READER = "";
const known = new BaseStore<User>();

/** The one user that all parts of the shop show. */
export const decorationUser = {
  /** Nothing before the first answer. */
  get instance() {
    return known.getItem(READER);
  },
  /** Takes over what an answer says. What it leaves out about the same user stays. */
  learn(json: unknown) {
    const user = User.decode(json);
    if (!user) return;
    if (known.getItem(READER)?.userId !== user.userId) known.clear();
    known.learn(READER, user);
  },
  /** What they wear of a kind, as far as it is known. */
  worn(kind: Worn): WornItem {
    const user = known.getItem(READER);
    return {
      id: user?.[`${kind}Id`],
      name: user?.[`${kind}Name`],
      imgUrl: user?.[`${kind}Url`],
      desc: user?.[`${kind}Desc`],
    };
  },
  /** They have put something on, or with nothing taken it off. */
  wear(kind: Worn, { id = "", name = "", imgUrl = "", desc = "" }: WornItem = {}) {
    known.change(READER, {
      [`${kind}Id`]: id,
      [`${kind}Name`]: name,
      [`${kind}Url`]: imgUrl,
      [`${kind}Desc`]: desc,
    });
    const userId = known.getItem(READER)?.userId;
    if (kind === "bgc") decorateStore.noteChange();
    else if (userId) wornFrames.update(userId, { id, url: imgUrl });
  },
};
forgetWithReader(() => known.clear());
