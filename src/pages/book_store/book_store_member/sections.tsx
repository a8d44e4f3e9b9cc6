/*
 * Turns the decoded answer of the member zone into the elements of its page. `sections` maps each
 * field of the answer to a function that returns a heading with its module, or an empty array when
 * there is nothing to show; `loadMemberZone` hands the table to `buildSections` after the lists
 * left out have been filled in. `finishedBooks` does the same for the later pages of books, whose
 * heading comes from the page itself.
 */
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { Module } from "#components/store_modules/module.tsx";
import { moreBooks, type SectionTable } from "#components/store_modules/sections.tsx";
import { TitleModule } from "#components/store_modules/title_module.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import type { StoreMemberModelData, StoreMemberMoreModelData } from "../services/models/store_member.ts";

/** A heading with a crown, in the membership's colours. */
const MemberTitle = observer(function MemberTitle(props: ComponentProps<typeof TitleModule>) {
  return <TitleModule {...props} colors={ZqTheme.data.memberLinear1} />;
});

export const sections: SectionTable<StoreMemberModelData> = {
  rankInfo({ title, jumpTitle, items }) {
    // Without books the heading goes too, or it would stand over nothing.
    if (!items?.length) return [];
    return [
      <MemberTitle key="rankInfo" title={title} actionTitle={jumpTitle} actionUrl="/rank?rankId=yup_zq_hyyd_a" />,
      Module.build("ranks_tabify_col2", { module: title, items, fields: "tags,authorName,rankTag" }),
    ];
  },
  // This field is a bare list without a title, so the banners get no heading.
  ads: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  dailyNewest({ title, dateStr, jumpTitle, items }, blockId) {
    if (!items?.length) return [];
    // The same title labels the link and heads the page it leads to; the fallback keeps the word
    // "undefined" out of the address.
    const url = `/store/member/dailyNewest?title=${jumpTitle ?? ""}`;
    return [
      <MemberTitle key={blockId} title={title} titleTag={dateStr} actionTitle={jumpTitle} actionUrl={url} />,
      Module.build("books_col4_or_row1", { blockId, module: title, items, fields: "tags" }),
    ];
  },
  recommends({ title, items }, blockId) {
    if (!items?.length) return [];
    return [
      <MemberTitle key={blockId} title={title} />,
      Module.build("books_col4", { blockId, module: title, items, fields: "tags" }),
    ];
  },
};

/** The finished books with which the tab goes on after its sections. */
export const finishedBooks = (page: StoreMemberMoreModelData) =>
  moreBooks(
    page,
    { blockId: "getStoreMemberMore", fields: "authorName,wordsCount,tags" },
    <MemberTitle key="title" title={page.title} actionTitle={page.jumpTitle} actionUrl="/store/finished" />,
  );
