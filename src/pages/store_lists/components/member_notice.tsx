import { useEffect, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { flag } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./member_notice.module.css";

const CLOSED = "memberSerialScreenNotice";

/** Says what members read for free, until the reader closes it for good. */
export function MemberNotice({ isWanted }: { isWanted: boolean }) {
  const [state, setState] = useState<"shown" | "closing">();
  useEffect(() => {
    let isGone = false;
    void Storage.getIfReady(CLOSED, flag).then((isClosed) => isClosed || isGone || setState("shown"));
    return () => {
      isGone = true;
    };
  }, []);
  const close = () => {
    setState("closing");
    void Storage.setItem(CLOSED, true);
  };
  if (!state || !isWanted) return null;
  return (
    <div className={state === "closing" ? css.closing : css.shown} onTransitionEnd={() => setState(undefined)}>
      <div className={css.notice}>
        <ZqImage src="resources/imgs/member-serial-notice.png" width={ppx(18)} height={ppx(18)} />
        <p className={css.text}>以下精选连载书会员免费读，7天内更新章节除外</p>
        <button type="button" className={css.close} aria-label="关闭" onClick={close}>
          <SvgIcon name="resources/icons/icon_last_read_close.svg" width={ppx(8)} />
        </button>
      </div>
    </div>
  );
}
