import { isSomebody } from "#core/user/reader.ts";

const GUEST = "0";

/** Turns the host's user id into the one under which the shelf keeps a reader's rows and settings. */
export const UserManager = {
  /** Everything with which a host says that nobody is logged in is "0" here. */
  convertUserId: (id?: string | null) => (isSomebody(id) ? id! : GUEST),
  checkLogin: isSomebody,
};
