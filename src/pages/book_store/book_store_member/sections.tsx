import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { ZqTheme } from "#core/theme/theme.ts";
import { Module } from "../components/modules/module.tsx";
import type { SectionTable } from "../components/modules/sections.tsx";
import { TitleModule } from "../components/modules/title_module.tsx";
import type { StoreMemberModelData } from "../services/models/store_member.ts";

/** A heading with a crown, in the membership's colours. */
export const MemberTitle = observer(function MemberTitle(props: ComponentProps<typeof TitleModule>) {
  return <TitleModule {...props} colors={ZqTheme.data.memberLinear1} />;
});

export const sections: SectionTable<StoreMemberModelData> = {
  ads: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  dailyNewest({ title, dateStr, jumpTitle, items }, blockId) {
    if (!items?.length) return [];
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
