/*
 * Compares the installed version code with the one that the server names, and tells the result in
 * a row. Only a newer version makes the row answer a tap: it asks the reader, and a yes hands the
 * download to the app. After that the offer is withdrawn for as long as the row stays mounted.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { int } from "#core/model/decode.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import css from "./upgrade.module.css";

/** The name of a version that is newer than the installed one. */
async function findNewer(signal: AbortSignal) {
  const installed = await hibridge.ask("/device/versionCode", int.required, undefined, signal);
  const { data } = await api.getAndroidUpdate(signal);
  const { versionCode = "", versionName } = data ?? {};
  // Only plain digits count, so "" or "1.2" means no update. They are compared as numbers, because
  // as text "99" would come after "100". With 120 installed, "121" gives its name and "120" gives
  // undefined.
  return /^\d+$/.test(versionCode) && Number(versionCode) > installed ? versionName : undefined;
}

/** Android: says whether there is a newer version, and gets it. */
export function Upgrade() {
  const context = usePageContext();
  // The object tells two cases apart: { version: undefined } is an answer without a newer version,
  // plain undefined is no answer yet. Only the first lets the row say that the app is up to date.
  const found = useOfReader(async (signal) => ({ version: await findNewer(signal) }));
  const [isLoading, setLoading] = useState(false);
  const newer = isLoading ? undefined : found?.version;

  const offer = async () => {
    const isWanted = await Modal.alert<boolean>(
      ({ close }) => (
        <>
          <Button text="取消" onTap={() => close()} />
          <Button skin="primary" mode="linear" text="立即下载" onTap={() => close(true)} />
        </>
      ),
      context,
      "温馨提示",
      { content: `检测到新版本 v${newer}，现在更新？` },
    );
    // The cancel button closes without a value, which counts as a no.
    if (!isWanted) return;
    void hibridge.invoke("/app/upgrade");
    Toast.show("开始下载最新版本，完成后进行安装", { delay: 10 });
    setLoading(true);
  };
  return (
    <button type="button" className={css.upgrade} onClick={() => newer && void offer()}>
      <span className={css.title}>检查更新</span>
      {newer ? "检测到新版本" : found && "当前是最新版本"}
      {newer && <span className={css.dot} />}
      <span className={css.arrow}>
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </span>
    </button>
  );
}
