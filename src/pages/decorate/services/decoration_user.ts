import { observable, runInAction } from "mobx";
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
};
forgetWithReader(() => runInAction(() => current.set(undefined)));
