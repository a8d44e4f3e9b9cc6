const GUEST = "0";
const NOBODY = ["", GUEST, "-999"];

/** Turns the host's user id into the one under which the shelf keeps a reader's rows and settings. */
export const UserManager = {
  /** Everything with which a host says that nobody is logged in is "0" here. */
  convertUserId: (id?: string | null) => (UserManager.checkLogin(id) ? id! : GUEST),
  checkLogin: (id?: string | null) => !NOBODY.includes(id ?? ""),
};
