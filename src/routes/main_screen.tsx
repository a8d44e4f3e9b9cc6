import { ZqMainScreen as MainScreen } from "#pages/zq_main_screen/main_screen.tsx";
import { later } from "./later.tsx";

const BookStoreScreen = later("书城");
const BookShelf = later("书架");
const SquareScreen = later("社区");
const Welfare = later("福利");
const MyScreen = later("我的");

const pages = {
  "/store": () => <BookStoreScreen />,
  "/bookshelf": () => <BookShelf />,
  "/community": () => <SquareScreen />,
  "/welfare": () => <Welfare />,
  "/my": () => <MyScreen />,
};

/** The main screen with the pages of other features in its tabs. */
export function ZqMainScreen({ params }: { params: Record<string, string> }) {
  return <MainScreen params={params} pages={pages} badges={{}} onSelected={() => {}} />;
}
