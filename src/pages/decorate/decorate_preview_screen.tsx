/*
 * Shows themes and reading backgrounds in a pager, either from the tab that one was tapped in or a
 * single one asked for by id. The first way shares the previewer's list and merely asks it to
 * refresh; the second loads for itself, hands the user to `decorationUser` and the item to
 * `wardrobe`, then keeps the item in state for the pager. Both draw through `Stage`, which falls
 * back to a back button when there is nothing to page through. Both also watch the reader and
 * `wardrobe.version`, so that a change of either brings fresh data.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { StatusBar } from "#components/header/header.tsx";
import { LoadingUnderHead } from "#components/scroller/empty_under_head.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BackButton } from "./components/back_button.tsx";
import { SkinPager } from "./components/skin_pager.tsx";
import css from "./decorate_preview_screen.module.css";
import { api } from "./services/api.ts";
import { decorationUser } from "./services/decoration_user.ts";
import type { Background, Theme } from "./services/decorations.ts";
import type { Previewer } from "./services/previewer.ts";
import { elements } from "./services/reports.ts";
import { askWorn, type Skin } from "./services/skins.ts";
import { wardrobe } from "./services/wardrobe.ts";

const NOTHING = "数据错误，请返回重试";

/** Dark by day and by night. With nothing on it there is still the way back. */
const Stage = ({ isLoading, children }: { isLoading: boolean; children: ReactNode }) => (
  <div className={css.stage}>
    <StatusBar type="white" />
    {children || (
      <>
        {isLoading && <LoadingUnderHead />}
        <div className={css.back}>
          <BackButton />
        </div>
      </>
    )}
  </div>
);

/** What a tab holds, from the item that was tapped on. */
export const TabPreview = observer(function TabPreview({
  previewer,
  initialId,
}: {
  previewer: Previewer;
  initialId?: string;
}) {
  const { kind, items } = previewer;
  // Reader and version in one string, so that a single comparison notices a change of either.
  const now = `${useReader()} ${wardrobe.version}`;
  // Holds the value of the first render and is not set again. While `now` still equals it the
  // effect below does nothing, so opening the preview costs no request.
  const [opened] = useState(now);
  useEffect(() => {
    if (now !== opened) previewer.refresh(); // the tab is out of sight, and would wait
  }, [previewer, now, opened]);
  // An empty list is lost only when the tab isn't loading; before that the same emptiness means
  // waiting.
  const isLost = !items.length && previewer.tab.emptyStatus !== "loading";
  useEffect(() => {
    if (isLost) Toast.show(NOTHING);
  }, [isLost]);
  return (
    <Stage isLoading={!isLost}>
      {!!items.length && <SkinPager kind={kind} items={items} initialId={initialId} hasTip />}
    </Stage>
  );
});

/** Asks for one item. */
async function load(kind: Skin, id: string) {
  if (kind === "theme") {
    const { userInfo, themeInfo } = (await api.getTheme(id)).data;
    return { userInfo, item: themeInfo };
  }
  const { userInfo, backgroundInfo } = (await api.getBackground(id)).data;
  return { userInfo, item: backgroundInfo };
}

/**
 * A Map, because the key comes from the address: a word such as "constructor" finds nothing here,
 * but would find something on a plain object.
 */
const KINDS = new Map<string, Skin>([
  ["theme", "theme"],
  ["bg", "background"],
]);

interface DecoratePreviewScreenProps {
  /** "theme" or "bg". */
  type?: string;
  id?: string;
}

/** One theme or background, by its id. */
export default observer(function DecoratePreviewScreen({ type = "", id }: DecoratePreviewScreenProps) {
  const kind = KINDS.get(type);
  const latest = useLatest();
  const reader = useReader();
  const [items, setItems] = useState<readonly (Theme | Background)[]>();
  const { isDark } = ZqTheme.data;
  const { version } = wardrobe;
  useEffect(() => {
    if (!kind) return Toast.show("未知类型，请返回重试");
    if (!id) return Toast.show(NOTHING);
    latest
      .load(
        () => load(kind, id),
        ({ userInfo, item }) => {
          decorationUser.learn(userInfo);
          const items = item ? [item] : [];
          if (!item) Toast.show(NOTHING);
          wardrobe.learn(kind, items);
          setItems(items);
        },
      )
      .catch((error) => {
        // If a reload fails, the item on show stays. If the first load fails, undefined becomes an
        // empty list, which ends the loading view, since that waits for `items` to be set.
        setItems((items = []) => items);
        defaultOnError(error);
      });
  }, [latest, kind, id, reader, version]);
  // Kept apart from the load above, so that a switch between light and dark asks again what is
  // worn without fetching the item again.
  useEffect(() => {
    if (kind) void askWorn(kind, isDark);
  }, [kind, isDark]);
  const data = new ReportableData({ page: "previewdressup", pageType: kind && elements[kind] });
  return (
    <Reportable data={data}>
      <Stage isLoading={!!kind && !!id && !items}>
        {kind && !!items?.length && <SkinPager kind={kind} items={items} />}
      </Stage>
    </Reportable>
  );
});
