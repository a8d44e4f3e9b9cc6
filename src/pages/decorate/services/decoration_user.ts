import { observable, runInAction } from "mobx";
import { decorateStore } from "#components/keyboard/decorate_store.ts";
import { wornFrames } from "#components/user_info/user_avatar.tsx";
import { int, model, text } from "#core/model/decode.ts";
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

const current = observable.box<User>(undefined, { deep: false });

/** The one user that all parts of the shop show. */
export const decorationUser = {
  /** Nothing before the first answer. */
  get instance() {
    return current.get();
  },
  /** Takes over what an answer says. What it leaves out about the same user stays. */
  learn(json: unknown) {
    const user = User.decode(json);
    if (!user) return;
    const before = current.get();
    const known = Object.fromEntries(Object.entries(user).filter(([, value]) => value !== undefined));
    const isSame = before?.userId === user.userId;
    runInAction(() => current.set(Object.assign(new User(), isSame ? before : undefined, known)));
  },
  /** What they wear of a kind, as far as it is known. */
  worn(kind: Worn): WornItem {
    const user = current.get() ?? new User();
    return {
      id: user[`${kind}Id`],
      name: user[`${kind}Name`],
      imgUrl: user[`${kind}Url`],
      desc: user[`${kind}Desc`],
    };
  },
  /** They have put something on, or with nothing taken it off. */
  wear(kind: Worn, { id = "", name = "", imgUrl = "", desc = "" }: WornItem = {}) {
    const user = current.get();
    if (!user) return;
    const worn = { [`${kind}Id`]: id, [`${kind}Name`]: name, [`${kind}Url`]: imgUrl, [`${kind}Desc`]: desc };
    runInAction(() => current.set(Object.assign(new User(), user, worn)));
    if (kind === "bgc") decorateStore.noteChange();
    else wornFrames.update(user.userId, { url: imgUrl });
  },
};
forgetWithReader(() => runInAction(() => current.set(undefined)));
