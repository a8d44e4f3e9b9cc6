import { askAhead } from "#pages/book_store/services/home.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { later } from "./later.tsx";

const Store = lazyPage(async () => (await import("#pages/book_store/book_store/book_store.tsx")).BookStoreScreen);
/** Loads the module's home while the host still answers. */
export function preloadBookStore() {
  Store.preload();
  void askAhead();
}

const Commend = later("推荐", { hasHeader: false });
const YouthCommendScreen = later("书城", { hasHeader: false });
/** The membership brings the first pop-up. */
const others = { recommend: <Commend />, youthRecommend: <YouthCommendScreen />, popups: [] };

interface BookStoreScreenProps {
  params?: Record<string, string>;
  isYouthMode: boolean;
}

/** The book store with what other features bring to it. */
export const BookStoreScreen = (props: BookStoreScreenProps) => <Store {...props} {...others} />;
