/*
 * Maps the numeric type of a suggestion to how it is labelled, drawn, opened and reported. The
 * exported functions look the type up in one table, so a new type mostly needs one entry there. A
 * type without an entry gets no label, and callers use that to drop the item before it is drawn.
 * Reports need more than the table, since some types are identified by their name or link instead
 * of their id.
 */
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { AssociationItem } from "../services/models.ts";

interface Kind {
  /** Absent: the item brings its own. */
  label?: string;
  /** The lines of its icon, on 16 by 14. */
  icon: string;
  /** Where it leads; absent: its name is looked for. */
  url?(item: AssociationItem, keyword: string): string | undefined;
  /** What reports call it: the element and the kind of its id. */
  report: [element: string, elementType: string];
}

/**
 * Shared by the two kinds of book; reportOf tells by its first element that an item is a book.
 */
const BOOK: Kind["report"] = ["bookcover", "bookid"];

/**
 * Keyed by the item's type. The brackets around -1 are needed because a negative number can't be a
 * bare property name.
 */
const kinds: Record<number, Kind> = {
  [-1]: {
    label: "书架",
    icon: "M3 1.5h4v11H3zM3 4h4m2.2-1.6 3.4-.9 2 10-3.4.9z",
    url: ({ id }) => `/book/${id}/0`,
    report: BOOK,
  },
  1: {
    label: "小说",
    icon: "M8 3C6.6 1.9 4.4 1.6 1.5 1.8v9.4c2.9-.2 5.1.1 6.5 1.2 1.4-1.1 3.6-1.4 6.5-1.2V1.8C11.6 1.6 9.4 1.9 8 3zv9.4",
    url: ({ id }) => `/book/${id}`,
    report: BOOK,
  },
  2: {
    label: "作者",
    icon: "M2.5 12.5l.8-3.2 7.6-7.6 2.4 2.4-7.6 7.6zM9.3 3.3l2.4 2.4m-2.2 6.8h4",
    url: ({ id }) => `/author/${id}`,
    report: ["author", "authorid"],
  },
  3: {
    label: "标签",
    icon: "M2 1.5h5.3l6.2 6.2-4.8 4.8L2 6.3zM5 4.4v.1",
    url: ({ id }) => `/tag/${id}?source=search`,
    report: ["tag", "tagid"],
  },
  4: {
    label: "书单",
    icon: "M5 1.5h6v11H5zM2 3.5v7m12-7v7",
    // The keyword is free text, so it is encoded; an & in it would otherwise begin another
    // parameter.
    url: ({ id }, keyword) => `/booklist/${id}?keyword=${encodeURIComponent(keyword)}`,
    report: ["booklist", "booklistid"],
  },
  5: {
    label: "角色",
    icon: "M10.6 4.2a2.6 2.6 0 1 1-5.2 0 2.6 2.6 0 0 1 5.2 0zM2.5 12.5c.4-2.6 2.5-4 5.5-4s5.1 1.4 5.5 4z",
    url: ({ id }) => `/role/${id}?showBook=1`,
    report: ["role", "roleid"],
  },
  6: {
    label: "兑换码",
    icon: "M2 4h12v2.8H2zm1 2.8h10v5.7H3zM8 4v8.5M8 4C6.5 4 4.5 3.2 5 2s2.5 0 3 2c.5-2 2.5-3.2 3-2s-1.5 2-3 2",
    url: ({ name }) => `/my/gift?id=${encodeURIComponent(name)}`,
    report: ["gifcode", "gifcodename"],
  },
  7: {
    icon: "M2 5h2.500L10 2v10L4.5 9H2zm10.5 0c1.2 1.2 1.2 2.8 0 4M5 9.200l1 3.3",
    url: ({ linkUrl }) => linkUrl,
    report: ["activity", ""],
  },
  8: {
    label: "推荐",
    icon: "M14 7A6 6 0 1 1 2 7a6 6 0 0 1 12 0zM10.5 4.5 9 8l-3.5 1.500L7 6z",
    report: ["commend", "commend"],
  },
};

/**
 * An item without a type counts as 0, which has no entry, so the result is undefined just as for
 * an unknown type.
 */
const kindOf = ({ type }: AssociationItem) => kinds[type ?? 0];

/** What the item is, in a word. One that can't say so is not shown. */
export const labelOf = (item: AssociationItem) => {
  // An unknown type gives undefined. Type 7 has no label of its own and falls back to `desc`, so
  // without one it is dropped too.
  const kind = kindOf(item);
  return kind && (kind.label ?? item.desc);
};

/**
 * Undefined for an unknown type, for type 8, which has no url function, and for type 7 without a
 * link.
 */
export const urlOf = (item: AssociationItem, keyword: string) => kindOf(item)?.url?.(item, keyword);

export const KindIcon = ({ item }: { item: AssociationItem }) => (
  <svg viewBox="0 0 16 14" fill="none" stroke="currentColor" strokeLinecap="round" strokeLinejoin="round" aria-hidden>
    <path d={kindOf(item)?.icon} />
  </svg>
);

export function reportOf(item: AssociationItem) {
  const { id, name, type, linkUrl, intelliRecomInfoStr } = item;
  // Throws for a type that is not in the table, so items must have passed labelOf first.
  const [element, elementType] = kindOf(item)!.report;
  // An activity is reported by its link, with its name in the place of the id's kind.
  if (type === 7) return new ReportableData({ element, elementType: name, elementId: linkUrl });
  if (element !== BOOK[0]) {
    return new ReportableData({ element, elementType, elementId: type === 6 || type === 8 ? name : id });
  }
  // Both kinds of book report the same element; this flag alone tells a book on the shelf (type
  // -1) from one that isn't.
  const extend1 = { isbookshelf: type === -1 ? "1" : "0" };
  return new ReportableData({ element, elementType, elementId: id, elementAI: intelliRecomInfoStr, extend1 });
}
