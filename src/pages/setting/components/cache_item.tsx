/*
 * Shows the summed size of both caches in a settings row, and opens a sheet that clears one of
 * them. The sizes live in one Caches store per mounted row. They are 0 until load has answered,
 * and the row redraws as they change.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { Caches, inM } from "../services/caches.ts";
import { SettingItem } from "./setting_item.tsx";

/** How much the app keeps on the phone; a tap clears it. */
export const CacheItem = observer(function CacheItem() {
  const context = usePageContext();
  const [caches] = useState(() => new Caches());
  useEffect(() => void caches.load(), [caches]);

  const choice = (type: "chapter" | "other", name: string) => ({
    text: `${name}(${inM(caches[type])})`,
    color: "var(--primary1)",
    onTap(sheet: PageContext) {
      sheet.close();
      // Caches zeroes a size only after the phone has agreed, so after a failure the row goes on
      // showing the old figure.
      caches.clear(type).catch(defaultOnError);
    },
  });
  const offer = () =>
    void Modal.actionSheet(context, [choice("chapter", "清除已下载章节"), choice("other", "清除其他缓存")], {
      title: "请选择清除的缓存类型",
    });
  return <SettingItem title="清除缓存" tip={inM(caches.chapter + caches.other)} onTap={offer} />;
});
