import { lazyPage } from "#toolkit/lazy_page.tsx";
import { later } from "./later.tsx";

const Store = lazyPage(async () => (await import("#pages/book_store/book_store/book_store.tsx")).BookStoreScreen);
export const preloadBookStore = Store.preload;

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
