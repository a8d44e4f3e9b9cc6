import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import type { Section } from "#components/store_modules/models/section.ts";
import { Module } from "#components/store_modules/module.tsx";
import { bookRows, heading, moreBooks } from "#components/store_modules/sections.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useAbove } from "#core/store/above.ts";
import { api } from "#pages/book_store/services/api.ts";
import { isMembershipOffered } from "#pages/book_store/services/offers.ts";
import { AllRanksButton } from "./components/all_ranks_button.tsx";
import { MemberNotice } from "./components/member_notice.tsx";
import { MembershipOffer } from "./components/membership_offer.tsx";
import { ModuleList } from "./components/module_list.tsx";
import css from "./member_serial_screen.module.css";

const PAGE = "selectedserial";
const data = new ReportableData({ eventType: "P", page: PAGE });

function goldRank({ title = "会员金榜", jumpTitle, items }: Partial<Section> = {}) {
  if (!items?.length) return [];
  return [
    heading({ title, jumpTitle }),
    Module.build("books_col4", {
      blockId: "memberGoldRankBooks",
      module: title,
      items,
      fields: "authorName,rankTag",
    }),
    <AllRanksButton key="all" module={title} />,
  ];
}

/** Serials that members read for free. */
export default function MemberSerialScreen() {
  /** The first name of the books without end; it stays. */
  const [recent] = useState<{ title?: string }>({});
  const above = useAbove();
  const [hasNotice, setNotice] = useState(false);
  const ask = () => {
    const isOffered = isMembershipOffered();
    above.load(isOffered).then(setNotice, () => setNotice(false));
    return isOffered;
  };
  const load = async (pageIndex: number) => {
    const fields = "outlineTags,lastUpdateTime";
    if (pageIndex > 1) {
      const { data } = await api.getMemberSerialMore(pageIndex);
      const module = recent.title ?? "最近更新";
      return { items: moreBooks(data, { blockId: "getMemberSerialMore", module, fields }), isLast: data.isLast };
    }
    const { data } = await api.getMemberSerial();
    const { title = "最近更新", jumpTitle = "全部精品", items = [] } = data.recentUpdateBooks ?? {};
    const gold = goldRank(data.memberGoldRankBooks);
    if (!items.length) return { items: gold, isLast: true };
    recent.title ??= title;
    const head = heading({ title: recent.title, jumpTitle }, "/tag/-20000?finishOrVip=4&orderBy=4");
    return {
      items: [...gold, head, ...bookRows(items, { blockId: "recentUpdateBooks", module: recent.title, fields })],
    };
  };
  return (
    <Page title="精品连载">
      <div>
        <MembershipOffer page={PAGE} ask={ask}>
          {(bottom) => (
            <div className={css.column}>
              <MemberNotice isWanted={hasNotice} />
              <div className={css.list}>
                <ModuleList data={data} load={({ pageIndex }) => above.rows(load(pageIndex))} bottom={bottom} />
              </div>
            </div>
          )}
        </MembershipOffer>
      </div>
    </Page>
  );
}
