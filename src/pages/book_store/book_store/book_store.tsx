/*
 * Draws the store's home: in youth mode a single list under a plain header, otherwise a row of
 * tabs. The screen builds the table of scenes, while Store owns the StoreTabs state that settles
 * which tabs there are and where they open. Both variants lie in StoreInSight, because each
 * BookStoreTab takes its controller from there.
 */
import { observer } from "mobx-react-lite";
import { memo, type ReactNode, useEffect, useRef, useState } from "react";
import { ZqHeader } from "#components/header/header.tsx";
import { type PagePopup, showFirstPopup } from "#components/popups/popups.ts";
import { CurrentGoToTab } from "#components/store_modules/go_to_tab.ts";
import { hibridge } from "#core/channels/channels.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { BookStoreCategory } from "../book_store_category/book_store_category.tsx";
import { BookStoreIndex } from "../book_store_index/book_store_index.tsx";
import { BookStoreMember } from "../book_store_member/book_store_member.tsx";
import { LastRead } from "../components/last_read/last_read.tsx";
import css from "./book_store.module.css";
import { BookStoreTab } from "./book_store_tab.tsx";
import { StoreInSight } from "./store_in_sight.tsx";
import { StoreTabs } from "./store_tabs.ts";
import { type StoreTabTable, Tabs } from "./tabs.tsx";

interface BookStoreScreenProps {
  /** The tab to show first. */
  catName?: string;
  isYouthMode: boolean;
  /** The lists of the recommend tab and of the youth variant, which other features bring. */
  recommend: ReactNode;
  youthRecommend: ReactNode;
  /**
   * Compared by identity: a new array at each render would defeat the memo and make Store listen
   * for popups anew.
   */
  popups: readonly PagePopup[];
}

/** The module's home: a row of tabs, each a list that scrolls under it. */
export const BookStoreScreen = memo(function BookStoreScreen(props: BookStoreScreenProps) {
  const { catName = "", isYouthMode, recommend, youthRecommend, popups } = props;
  // Without Store there is no StoreTabs and no popup listener, so catName and popups have no
  // effect here.
  if (isYouthMode) {
    return (
      <StoreInSight>
        <BookStoreTab name="recommend" barColor="var(--primaryBgColor1)" hasLoginButton={false}>
          {youthRecommend}
        </BookStoreTab>
        <div className={css.title}>
          <ZqHeader backgroundColor="transparent" leadingType="none" statusBarType="dark" title="书城" />
        </div>
      </StoreInSight>
    );
  }
  // Has a scene for every name that StoreTabs can list, even for tabs this reader lacks.
  const tabs: StoreTabTable = {
    recommend: {
      title: "推荐",
      color: "var(--primary2)",
      scene: (
        <BookStoreTab name="recommend" barColor="var(--tertiary2)">
          {recommend}
        </BookStoreTab>
      ),
    },
    membership: { title: "会员", scene: <BookStoreMember /> },
    index: { title: "精选", scene: <BookStoreIndex /> },
    yqTab: { title: "言情", color: "#FF6188", scene: <BookStoreCategory name="yqTab" /> },
    caTab: { title: "纯爱", color: "#4673AE", scene: <BookStoreCategory name="caTab" /> },
  };
  return (
    <StoreInSight>
      <Store catName={catName} tabs={tabs} popups={popups} />
    </StoreInSight>
  );
});

interface StoreProps {
  catName: string;
  tabs: StoreTabTable;
  popups: readonly PagePopup[];
}

/**
 * Must be an observer: names and initialTabName are still unset at the first render and arrive
 * later through MobX.
 */
const Store = observer(function Store({ catName, tabs, popups }: StoreProps) {
  const context = usePageContext();
  // Made once, so a catName that changes later is ignored.
  const [store] = useState(() => new StoreTabs(catName));
  useEffect(() => store.start(context.navigator.routes.length === 1), [store, context]);
  const view = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // Without an element the optional chain gives undefined, not null, which counts as not seen.
    const isSeen = () => context.isInFront && view.current?.closest("[hidden]") === null; // as the tab that shows
    return hibridge.addListener("storeVeltPopup", () => void showFirstPopup(popups, context, isSeen));
  }, [popups, context]);
  // The names are the key of Tabs, so a changed set of tabs mounts it anew, on the store's current
  // initialTabName. That name is set only after names, hence the assertion.
  return (
    <div ref={view} className={css.store}>
      <CurrentGoToTab value={store.goToTab}>
        {store.initialTabName && <Tabs key={store.names!.join()} store={store} table={tabs} />}
      </CurrentGoToTab>
      <LastRead />
    </div>
  );
});
