/*
 * Shows the books of several ranks as one continuous strip with the ranks' names above it.
 * `topRanks` turns a section into options, `build` turns those raw options into typed props, and
 * the component joins names and strip through a shared ref.
 */
import { useRef } from "react";
import type { BookFields } from "#components/book_item/book_fields.ts";
import { BookItemsRow1 } from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { readFields } from "#components/store_modules/books_module.tsx";
import { RankRecord } from "#components/store_modules/models/rank_record.ts";
import type { Section } from "#components/store_modules/models/section.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { StringColor } from "#core/theme/string_color.ts";
import { RankNames, type RankNamesProps } from "./rank_names.tsx";

const SHOWN = 10;

/**
 * The caller cannot pass `row`, because the component makes that ref itself.
 */
interface TopRanksRow1Props extends Omit<RankNamesProps, "row"> {
  fields?: BookFields;
}

/** The books of several ranks in one strip, under the names of the ranks. */
export function TopRanksRow1({ fields, ...names }: TopRanksRow1Props) {
  // The strip fills this ref, and the names use it both to follow the scrolling and to scroll to a
  // chosen rank. The books must therefore lie in the order of `ranks`: with 10 books in each, the
  // third rank starts at place 20.
  const row = useRef<HTMLDivElement>(null);
  return (
    <>
      <RankNames {...names} row={row} />
      <ReportableBooks data={new ReportableData({ module: names.module })}>
        <BookItemsRow1 ref={row} items={names.ranks.flatMap(({ items }) => items)} fields={fields} />
      </ReportableBooks>
    </>
  );
}

/**
 * The untyped form of the props: records not yet decoded, fields as one comma-separated text and
 * colours as strings.
 */
interface TopRanksRow1Options extends Pick<RankNamesProps, "module" | "actionTitle" | "actionUrl"> {
  ranks: readonly unknown[];
  fields?: string;
  colors?: readonly string[];
}

TopRanksRow1.build = ({ ranks: records, fields, colors = [], ...names }: TopRanksRow1Options) => {
  const ranks = RankRecord.withFirst(SHOWN, records);
  // Once the ranks are flattened into one strip a book no longer shows where it came from, so each
  // is marked with its rank's id first. This changes the records in place.
  for (const { rankId, items } of ranks) for (const book of items) book.blockId = rankId;
  return (
    <TopRanksRow1 {...names} ranks={ranks} fields={readFields(fields)} colors={StringColor.fromMultiple(colors)} />
  );
};

/** A section of ranks as the first thing on a page. */
export const topRanks = ({ title, jumpTitle, linkUrl, items = [] }: Section, colors: readonly string[]) =>
  TopRanksRow1.build({
    module: title,
    actionTitle: jumpTitle,
    actionUrl: linkUrl,
    ranks: items,
    fields: "tags,rankTag",
    colors,
  });
