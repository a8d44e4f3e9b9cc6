import { computed, makeObservable, observable, observableRef, runInAction } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";
import { type Decorate, type DecorateListModel, DecorateUserInfo } from "./models.ts";

/** The comment backgrounds that the reader has. They outlive the keyboard, which shows them at once when it opens again. */
class DecorateStore {
  obtained: readonly Decorate[] = [];
  /** The backgrounds that come with the membership. */
  ofMembers: readonly Decorate[] = [];
  userInfo = new DecorateUserInfo();
  /** Whether the service has told what there is: it may be nothing. */
  isKnown = false;
  /** Counts the changes that the reader has made in the decoration shop: a keyboard that is open loads anew. */
  changes = 0;

  constructor() {
    makeObservable(this, {
      obtained: observableRef,
      ofMembers: observableRef,
      userInfo: observableRef,
      isKnown: observable,
      changes: observable,
      decorates: computed,
    });
  }

  get decorates() {
    return [...this.obtained, ...this.ofMembers];
  }

  learn({ data }: DecorateListModel) {
    runInAction(() => {
      this.obtained = data.obtainBgcsInfo.items;
      this.ofMembers = data.memberInfo.items;
      this.userInfo = data.userInfo;
      this.isKnown = true;
    });
  }

  noteChange() {
    runInAction(() => this.changes++);
  }

  forget() {
    runInAction(() => {
      this.obtained = [];
      this.ofMembers = [];
      this.userInfo = new DecorateUserInfo();
      this.isKnown = false;
    });
  }

  /** Whether the reader's membership covers it. */
  mayUse({ type }: Decorate) {
    const { isMember, isYearMember } = this.userInfo;
    return (isMember === 1 || (type !== 3 && type !== 4)) && (isYearMember === 1 || type !== 4);
  }
}

export const decorateStore = new DecorateStore();
forgetWithReader(() => decorateStore.forget());
