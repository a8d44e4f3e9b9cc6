import { int, model, rawList, text } from "#core/model/decode.ts";

const heading = {
  title: text,
  /** The text of the heading's see-all action. */
  jumpTitle: text,
  /** Where that action leads; without it the page has a default of its own. */
  linkUrl: text,
};

/** One block of a store page. Its items stay as received: books for the most part, else ranks or tags. */
export class Section extends model({ ...heading, items: rawList }) {}

export class LimitFreeBooks extends model({
  ...heading,
  items: rawList,
  /** Seconds until the books cost again. */
  endTime: int,
  noFreeBooks: int,
}) {}

export class NewBookReadList extends model({
  ...heading,
  items: rawList,
  /** The editor's picks, shown before the items. */
  editorItems: rawList,
}) {}

export class Roles extends model({ ...heading, roleMale: rawList, roleFemale: rawList }) {}

/** Items are numbered through all pages by what the answer says of itself. */
export const paged = {
  total: int,
  pageIndex: int,
  pageSize: int,
  /** 1: there are no further pages. */
  isLast: int,
  items: rawList,
};
