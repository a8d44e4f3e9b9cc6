import { type ReactElement, useState } from "react";
import {
  LazyList,
  Scroller,
  ScrollerController,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { LoginWrapper } from "#core/user/login_wrapper.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { TopBanner, TopBannerModel } from "../components/top_banner/top_banner.tsx";
import { api } from "../services/api.ts";
import { buildModules } from "./build_modules.tsx";

const LAST_PAGE = 2;
const DATA = new ReportableData({ eventType: "P", page: "bookstore_index", pageType: "bookstore" });

const drawModule = (module: ReactElement, index: number) => <div key={index}>{module}</div>;

/** The store's home: entrances, notices and what the editors have picked, as one list of modules. */
export function BookStoreIndex() {
  const timing = useMonitorPage();
  const [controller] = useState(() => new ScrollerController({ initialEmptyStatus: "loading" }));
  const [topBanner, setTopBanner] = useState<TopBannerModel>();
  const { items, isEmpty, isLast, setListData } = useScrollerList<ReactElement>();

  const onLoad = async (load: ScrollerLoad) => {
    const { pageIndex, signal } = load;
    const isFirst = pageIndex === 1;
    try {
      const { data } = await api.getStoreIndex(pageIndex);
      if (signal?.aborted) return;
      if (isFirst) setTopBanner(TopBannerModel.decode(data.topAdList?.[0]));
      setListData(pageIndex === LAST_PAGE ? 1 : 0, buildModules(data, isFirst), load);
      timing?.report(true);
    } catch (error) {
      timing?.report(false);
      throw error;
    }
  };
  const refresh = () => void controller.requestRefresh({ needMove: false });

  return (
    <Reportable data={DATA} isVisibleReporter>
      <BookStoreTab name="index" topPicture={topBanner && <TopBanner data={topBanner} />}>
        <LoginWrapper onLogin={refresh} onLogout={refresh}>
          <Scroller
            controller={controller}
            autoload
            enablePullDown
            enablePullUp
            isEmpty={isEmpty}
            noMore={isLast}
            footer={ScrollerFooter.imageNoMore()}
            onLoad={onLoad}
          >
            <LazyList items={items} itemSize={200}>
              {drawModule}
            </LazyList>
          </Scroller>
        </LoginWrapper>
      </BookStoreTab>
    </Reportable>
  );
}
