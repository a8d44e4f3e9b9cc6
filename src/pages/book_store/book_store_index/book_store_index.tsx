import { useState } from "react";
import { Scroller, type ScrollerLoad } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { LoginWrapper } from "#core/user/login_wrapper.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { useModules } from "../book_store/use_modules.tsx";
import { TopBanner, TopBannerModel } from "../components/top_banner/top_banner.tsx";
import { api } from "../services/api.ts";
import { buildModules } from "./build_modules.tsx";

const LAST_PAGE = 2;
const DATA = new ReportableData({ eventType: "P", page: "bookstore_index", pageType: "bookstore" });

/** The store's home: entrances, notices and what the editors have picked, as one list of modules. */
export function BookStoreIndex() {
  const [topBanner, setTopBanner] = useState<TopBannerModel>();
  const { frame, refresh } = useModules(async ({ pageIndex, signal }: ScrollerLoad) => {
    const { data } = await api.getStoreIndex(pageIndex);
    const isFirst = pageIndex === 1;
    const modules = buildModules(data, isFirst);
    if (isFirst && !signal?.aborted) setTopBanner(TopBannerModel.decode(data.topAdList?.[0]));
    return { modules, isLast: pageIndex === LAST_PAGE };
  });
  return (
    <Reportable data={DATA} isVisibleReporter>
      <BookStoreTab name="index" topPicture={topBanner && <TopBanner data={topBanner} />}>
        <LoginWrapper onLogin={refresh} onLogout={refresh}>
          <Scroller {...frame} />
        </LoginWrapper>
      </BookStoreTab>
    </Reportable>
  );
}
