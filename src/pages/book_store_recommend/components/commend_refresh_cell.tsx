import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./commend_refresh_cell.module.css";

const TEXTS = {
  record: "上次浏览到这里，点击刷新",
  end: "到底啦，点击刷新",
};

interface FeedRefreshCellProps {
  type: keyof typeof TEXTS;
  onTap: () => void;
}

/** Tells where the reader is in the feed, and brings something new. */
export const CommendRefreshCell = ({ type, onTap }: FeedRefreshCellProps) => (
  <div className={css.cell}>
    <button type="button" className={css.pill} onClick={onTap}>
      {TEXTS[type]}
      <SvgIcon name="resources/icons/commend_refresh.svg" width={ppx(12)} />
    </button>
  </div>
);
