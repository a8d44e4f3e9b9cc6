import { useEffect } from "react";
import type { PagePopup } from "#components/popups/popups.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { getInitialTab } from "#pages/book_store/services/initial_tab.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { firstPageShown } from "./first_page.ts";
import { preloadPages } from "./page.tsx";

const Store = lazyPage(async () => (await import("#pages/book_store/book_store/book_store.tsx")).BookStoreScreen);

/** Loads the store's code and opens the boxes that it reads first, which needs no host. */
export function preloadBookStore() {
  Store.preload();
  void getInitialTab().then((tab) => tab === "recommend" && Commend.preload());
  void HiveManager.individualizationBox;
}

const Commend = lazyPage(async () => (await import("#pages/book_store_recommend/commend.tsx")).Commend);
const YouthCommendScreen = lazyPage(
  async () => (await import("#pages/book_store_recommend/youth_commend_screen.tsx")).YouthCommendScreen,
);
const renewalCard: PagePopup = async (context, isSeen) =>
  (await import("#pages/membership/reminders/reminders.tsx")).requestBookCityExpire(context, isSeen);
const others = { recommend: <Commend />, youthRecommend: <YouthCommendScreen />, popups: [renewalCard] };

/** The pages to which the store leads. The search comes with them, as it also finds books for a list. */
const LEADS_TO = /^\/(author|booklist|newbook|person|rank|store|tag)/;

interface BookStoreScreenProps {
  /** The tab to show first. */
  catName?: string;
  isYouthMode: boolean;
}

/** The book store with what other features bring to it. */
export function BookStoreScreen(props: BookStoreScreenProps) {
  useEffect(() => void firstPageShown().then(() => preloadPages(LEADS_TO)), []);
  return <Store {...props} {...others} />;
}
