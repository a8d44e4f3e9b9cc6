import { useEffect, useState } from "react";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { LOGGING_IN, whoWrites } from "#core/user/user.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { canPostVideos, refreshCommonConfig } from "../services/common_config.ts";
import css from "./post_button.module.css";

interface PostButtonProps {
  /** Between the button and the bottom of what it lies over. */
  bottomOffset: Size;
  /** Text and pictures. */
  onPost: () => void;
  onVideo: () => void;
}

const report = (uiName: string) => BIReport.report("hubrecommend", "A", { uiName, pdt: "hubsquare" });

/** The round button for posting. Where readers may post videos, it first unfolds into what there is to post. */
export function PostButton({ bottomOffset, onPost, onVideo }: PostButtonProps) {
  const [isOpen, setOpen] = useState(false);
  const context = usePageContext();
  const taps = useOneAtATime();
  /** Known before the tap, within which the keyboard has to come. */
  const [hasVideos, setHasVideos] = useState(false);
  const look = () => void canPostVideos().then(setHasVideos);
  useEffect(() => {
    look(); // what was known when the app ran last
    void refreshCommonConfig().then(look);
  }, []);

  const start = async (uiName: string, go: () => void) => {
    setOpen(false);
    report(uiName);
    if (await whoWrites({ withKeyboard: go === onPost })) go(); // videos are made in the app
  };
  const tap = async () => {
    if (!context.isInFront) return; // a second tap, while the editor comes
    if (isOpen) return setOpen(false);
    if (!hasVideos) return start("writepost", onPost);
    setOpen(true);
    report("writepostenter");
  };
  const entry = (label: string, icon: string, onTap: () => void) => (
    <button type="button" className={css.entry} inert={!isOpen} onClick={onTap}>
      <SvgIcon name={`resources/icons/${icon}.svg`} width={ppx(20)} />
      {label}
    </button>
  );
  return (
    <div className={css.layer} data-open={isOpen || undefined} style={{ "--bottom": bottomOffset } as object}>
      <button type="button" className={css.backdrop} aria-label="关闭" onClick={() => setOpen(false)} />
      {entry("视频", "icon_post_video", () => void start("writevideopost", onVideo))}
      {entry("图文", "icon_post_normal", () => void start("writepost", onPost))}
      <button
        type="button"
        className={css.main}
        aria-label="发帖"
        aria-expanded={isOpen}
        onPointerDown={look} // where this page has got no answer, a later one may have
        onClick={() => void taps.run(() => within(LOGGING_IN, tap()))}
      >
        <span className={css.plus}>
          <SvgIcon name="resources/icons/icon_add.svg" width={ppx(16)} />
        </span>
      </button>
    </div>
  );
}
