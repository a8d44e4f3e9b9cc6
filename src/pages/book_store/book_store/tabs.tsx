import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, useEffect, useLayoutEffect } from "react";
import { ZqHeader } from "#components/header/header.tsx";
import { TabLabel } from "#components/tabify/tab.tsx";
import { ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { useTabController } from "#toolkit/tab_controller.ts";
import { useStoreController } from "./store_in_sight.tsx";
import type { StoreTabName, StoreTabs } from "./store_tabs.ts";
import css from "./tabs.module.css";

interface StoreTab {
  title: string;
  /** Of the label while it is selected. */
  color?: string;
  scene: ReactNode;
}

export type StoreTabTable = Record<StoreTabName, StoreTab>;

/** Set by the header, light while it lies on a picture. */
const theme = {
  backgroundColor: "transparent",
  labelColor: "var(--selectedLabel)",
  unselectedLabelColor: "var(--label)",
};

/** The tabs' labels in the header, over the tabs' pages. */
export function Tabs({ store, table }: { store: StoreTabs; table: StoreTabTable }) {
  const names = store.names!;
  const tabs = names.map((name) => {
    const { color, ...tab } = table[name];
    return color ? { ...tab, customBar: <ColoredLabel color={color} title={tab.title} /> } : tab;
  });
  return (
    <ScrollableTabifyTabs
      tabs={tabs}
      theme={theme}
      initialIndex={names.indexOf(store.initialTabName!)}
      onChange={(index) => store.didTabChanged(names[index]!)}
      layoutBuilder={({ bar, view }) => (
        <>
          {view}
          <Header bar={bar} />
          <ControllerOf store={store} />
        </>
      )}
    />
  );
}

/** A label that takes its own colour as it is selected. */
const ColoredLabel = ({ color, title }: { color: string; title: string }) => (
  <span className={css.colored} style={{ "--own": color } as CSSProperties}>
    <TabLabel tab={{ title, scene: null }} theme={ScrollableTabifyTabs.themeFrom()} />
  </span>
);

const Header = observer(function Header({ bar }: { bar: ReactNode }) {
  const context = usePageContext();
  const { isTitleOnPicture } = useStoreController();
  return (
    <div className={css.header} data-on-picture={isTitleOnPicture || undefined}>
      <ZqHeader
        backgroundColor="transparent"
        leadingType="none"
        middle={<div className={css.bar}>{bar}</div>}
        middleSpacing={0}
        statusBarType={isTitleOnPicture ? "white" : "dark"}
        trailing={
          <button
            type="button"
            className={css.search}
            aria-label="搜索"
            onClick={() => openToWrite(context, "/search")}
          >
            <SvgIcon name="resources/icons/search.svg" width="20px" />
          </button>
        }
      />
    </div>
  );
});

/** Lets the store move the tabs, and the header follow the one that is shown. */
function ControllerOf({ store }: { store: StoreTabs }) {
  const controller = useTabController()!;
  const header = useStoreController();
  useLayoutEffect(() => {
    store.animateTo = (index) => controller.animateTo(index);
    return () => {
      store.animateTo = undefined;
    };
  }, [store, controller]);
  // On the way to another tab the labels suit the page that lies under most of them.
  useEffect(
    () =>
      controller.follow(() => {
        const { from, to, fraction } = controller.travel;
        header.setActiveTab(store.names![fraction < 0.5 ? from : to]!);
      }),
    [store, controller, header],
  );
  return null;
}
