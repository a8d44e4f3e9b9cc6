/*
 * Sets up one model for the page, has it load books and shows what has become of that: a failure
 * to retry, the books, or a sign that they are on their way. The model reaches the views below
 * through context, and being observers they follow it by themselves. Leaving the page ends the
 * request and the movement that may still run.
 */
import { observer } from "mobx-react-lite";
import { type CSSProperties, useEffect, useEffectEvent, useState } from "react";
import { StatusBar } from "#components/header/header.tsx";
import { MoveUpGuide } from "#components/move_up_guide/move_up_guide.tsx";
import { EmptyWidget } from "#components/scroller/scroller.tsx";
import { LoadingBody } from "#core/modal/loading_body.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { HiveQuickReadKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Content } from "./components/content.tsx";
import { TitleBar } from "./components/title_bar.tsx";
import css from "./quick_read.module.css";
import { readBooks } from "./services/address.ts";
import { CurrentQuickRead, QuickReadModel } from "./services/quick_read_model.ts";

interface RecommendQuickReadProps {
  /** The book to begin with. */
  bookId: string;
  /** As JSON: books to show before those of the service. */
  books: string;
  /** "1": opened from the app's reader, to which it leads back. */
  isFromRead: string;
}

/** Lets readers leaf through the first chapters of recommended books. */
export default observer(function RecommendQuickRead(props: RecommendQuickReadProps) {
  const isFromRead = props.isFromRead === "1";
  const [model] = useState(() => new QuickReadModel());
  // Read once: the address gives only the beginning, and a later render doesn't parse it again.
  const [given] = useState(() => readBooks(props.books));
  // While nothing is shown, a retry still brings in the books of the address. Once there are
  // items, it asks for a whole new list.
  const load = () => void (model.items.length ? model.load() : model.load(given, props.bookId));
  // An effect event sees the latest `load` without being a dependency; otherwise the effect would
  // end the model and load again at each render.
  const begin = useEffectEvent(load);
  useEffect(() => {
    begin();
    return () => model.end();
  }, [model]);

  const { changes, color, hasFailed, items, listName } = model;
  const { isDark } = ZqTheme.data;
  const plain = isDark ? "var(--primaryBgColor1)" : "var(--primaryBgColor2)";
  // In the dark theme only a fifth of the cover's colour is left, the rest is black. Before a
  // cover has given its colour this is undefined, and `--page` falls back to `plain`.
  const tinted = color && isDark ? `color-mix(in srgb, ${color} 20%, black)` : color;
  const data = new ReportableData({ eventType: "P", page: "guidereader", pageId: listName });
  // Another key makes React build everything below anew, so local state is lost when all books are
  // replaced. Opening a hot list leaves `changes` as it is and keeps that state.
  return (
    <CurrentQuickRead value={model}>
      <Reportable key={changes} data={data} isVisibleReporter>
        <div className={css.page} style={{ "--plain": plain, "--page": tinted ?? plain } as CSSProperties}>
          <StatusBar type="dark" />
          {hasFailed ? (
            <>
              <TitleBar />
              <EmptyWidget onTap={load} />
            </>
          ) : items.length ? (
            <Content isFromRead={isFromRead} />
          ) : (
            <LoadingBody />
          )}
          {isFromRead && !hasFailed && <CloseButton />}
          {items.length > 0 && <Guide />}
        </div>
      </Reportable>
    </CurrentQuickRead>
  );
});

function CloseButton() {
  const context = usePageContext();
  return (
    <button type="button" className={css.close} aria-label="关闭" onClick={() => context.close()}>
      <SvgIcon name="resources/icons/close.svg" width={ppx(16)} />
    </button>
  );
}

/** Shows once for each installation how the page is read. */
function Guide() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    let isWanted = true;
    void HiveManager.appBox.then((box) => {
      // The box may open after the guide has gone. Then nothing is stored either, so the guide
      // still gets its turn next time.
      if (!isWanted || box.getIfReady(HiveQuickReadKeys.hasShowedGuide) === true) return;
      setShown(true);
      // Stored as soon as the guide appears, not when it is finished: leaving halfway counts as
      // seen.
      return box.put(HiveQuickReadKeys.hasShowedGuide, true);
    });
    return () => {
      isWanted = false;
    };
  }, []);
  return isShown && <MoveUpGuide onFinish={() => setShown(false)} />;
}
