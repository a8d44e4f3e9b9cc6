import type { ReactNode } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx, rpx, type Size } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./pop_win_sheet.module.css";

/** What became of a card that offers the membership. */
export type PopWinEnd = "bought" | "left" | "already" | undefined;

/** The chapter over which the membership is offered: in the app's reader. */
export interface PopWinPlace {
  bookId: string;
  chapterId: string;
  inReader: boolean;
}

/** Of a picture that is as wide as the sheet: wide windows show all of it too. In low ones it leaves room for the button. */
export const heightOf = (height: number): Size =>
  `min(max(${ppx(height)}, min(${rpx(height)}, 50dvh)), 100dvh - ${ppx(180)})`;

interface PopWinSheetProps {
  inReader: boolean;
  children: ReactNode;
}

/** The frame of both cards. In the app's reader it has a way back to where the reader can go on without it. */
export function PopWinSheet({ inReader, children }: PopWinSheetProps) {
  const { close } = usePageContext();
  return (
    <div className={css.sheet}>
      {inReader && (
        <button type="button" className={css.back} onClick={() => close("left" satisfies PopWinEnd)}>
          <span className={css.arrow}>
            <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(7)} height={ppx(14)} />
          </span>
          返回
        </button>
      )}
      <div className={css.card}>{children}</div>
    </div>
  );
}
