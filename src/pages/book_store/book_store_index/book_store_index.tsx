/*
 * Draws the store's home tab from pages of modules, with a banner above them when there is one.
 * The loader turns each response into modules through buildModules and hands the banner along
 * beside them. That banner is read back from the first page's result, so it doesn't change as
 * further pages arrive.
 */
import { Scroller } from "#components/scroller/scroller.tsx";
import { readEach } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useAbove } from "#core/store/above.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { hasMembershipBar } from "../components/membership/membership_bar.tsx";
import { MembershipInfo } from "../components/membership/membership_info.ts";
import { TopBanner, TopBannerModel } from "../components/top_banner/top_banner.tsx";
import { getHome } from "../services/home.ts";
import { useModules } from "../shared/use_modules.tsx";
import { buildModules } from "./build_modules.tsx";

const LAST_PAGE = 2;
const DATA = new ReportableData({ eventType: "P", page: "bookstore_index", pageType: "bookstore" });

/** The store's home: entrances, notices and what the editors have picked, as one list of modules. */
export function BookStoreIndex() {
  const above = useAbove();
  const { frame, first } = useModules(async ({ pageIndex }) => {
    // The request starts before the membership is dealt with, and page 1 hands over the running
    // promise. Page 2 waits for the home data alone.
    const home = getHome(pageIndex);
    const { data } = await (pageIndex === 1 ? MembershipInfo.loadWith(above, home, hasMembershipBar) : home);
    // Only the first ad is tried: when it can't be used, no later one takes its place.
    const [topBanner] = readEach(data.topAdList?.slice(0, 1) ?? [], (ad) => TopBannerModel.decode(ad));
    return {
      items: buildModules(data, pageIndex === 1),
      isLast: pageIndex === LAST_PAGE,
      topBanner,
    };
  });
  return (
    <Reportable data={DATA} isVisibleReporter>
      <BookStoreTab name="index" topPicture={first?.topBanner && <TopBanner data={first.topBanner} />}>
        <Scroller {...frame} />
      </BookStoreTab>
    </Reportable>
  );
}
