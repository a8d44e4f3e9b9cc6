import { lazyPage } from "#toolkit/lazy_page.tsx";
import { later } from "./later.tsx";

const Store = lazyPage(async () => (await import("#pages/book_store/book_store/book_store.tsx")).BookStoreScreen);
const Commend = later("推荐", { hasHeader: false });
const YouthCommendScreen = later("书城", { hasHeader: false });
const lists = { recommend: <Commend />, youthRecommend: <YouthCommendScreen /> };

interface BookStoreScreenProps {
  params?: Record<string, string>;
  isYouthMode: boolean;
}

/** The book store with the lists of other features in its tabs. */
export const BookStoreScreen = (props: BookStoreScreenProps) => <Store {...props} {...lists} />;
