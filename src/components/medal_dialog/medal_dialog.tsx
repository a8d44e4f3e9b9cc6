/*
 * Shows a medal in a dialog, with its progress through the levels if it has any, and a share
 * button if the caller asks for one. `openMedal` notes the reader, then gives `MedalDialog` the
 * callbacks that close the dialog or share the medal. Sharing closes the dialog first and goes on
 * without it.
 */
import type { CSSProperties } from "react";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import type { DialogOptions } from "#core/modal/dialog.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { presentReader } from "#core/user/reader.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import css from "./medal_dialog.module.css";
import { type Medal, shareMedal } from "./share_medal.ts";

/** The levels that a medal has. */
const LEVELS = [1, 2, 3, 4, 5];

/** How far the reader has come with a medal of several levels. */
function Levels({ curLv, precent = 0 }: { curLv: number; precent?: number }) {
  // It becomes a CSS percentage, so 130 counts as 100 and a negative value as 0.
  const share = Math.min(Math.max(precent, 0), 100);
  return (
    <ol className={css.levels}>
      {LEVELS.map((level) => {
        // With `curLv` 3 and a share of 40 the five levels get 100, 100, 40, 0 and 0.
        const line = level < curLv ? 100 : level === curLv ? share : 0;
        return (
          <li
            key={level}
            className={level <= curLv ? css.reached : undefined}
            style={{ "--share": `${line}%` } as CSSProperties}
          >
            LV{level}
          </li>
        );
      })}
    </ol>
  );
}

interface MedalDialogProps extends Medal {
  nameWeight?: number;
  buttonText?: string;
  /** Absent: there is nothing to share. */
  onShare?: () => void;
  onClose: () => void;
}

/** A medal, and what it stands for. */
function MedalDialog(props: MedalDialogProps) {
  // `curLv` 0 stands for a medal without levels: `receiveTime` is then not shown even if given,
  // and the tip takes its other style. The default text also applies when `openMedal` passes on an
  // undefined `buttonText`.
  const {
    badgeName,
    coverUrl,
    tip,
    receiveTime,
    curLv = 0,
    precent,
    nameWeight,
    buttonText = "我知道了",
    onShare,
    onClose,
  } = props;
  // Two buttons get 104 each; the closing button alone gets 160.
  const look = { size: "lg", skin: "primary", width: ppx(onShare ? 104 : 160) } as const;
  return (
    <div className={css.card}>
      <ZqImage className={css.medal} src={coverUrl} fit="contain" />
      {badgeName && (
        <h2 className={css.name} style={{ fontWeight: nameWeight }}>
          {badgeName}
        </h2>
      )}
      {curLv > 0 && (
        <>
          <p className={css.time}>{receiveTime}</p>
          <Levels curLv={curLv} precent={precent} />
        </>
      )}
      <p className={curLv > 0 ? css.smallTip : css.tip}>{tip}</p>
      <div className={css.buttons}>
        {onShare && <Button {...look} mode="linear" text="炫耀一下" onTap={onShare} />}
        <Button {...look} mode={onShare ? "outline" : "linear"} text={buttonText} onTap={onClose} />
      </div>
    </div>
  );
}

interface OpenOptions extends Pick<DialogOptions, "closeOnTapBackdrop"> {
  /** Offers to share it. That outlives the dialog and its page. */
  canShare?: boolean;
  /** Of the medal's name, in place of the light one. */
  nameWeight?: number;
}

/** The dialog has gone by then. */
const CLOSED = 250;

/** Shows a medal over the page. */
export function openMedal(
  context: PageContext,
  medal: Medal,
  buttonText?: string,
  { canShare, nameWeight, closeOnTapBackdrop }: OpenOptions = {},
) {
  // Read at opening, not at the tap, so the medal is shared for the reader it was shown to even if
  // another has logged in since.
  const viewer = presentReader();
  const dialog = ({ close }: PageContext) => {
    const share = async () => {
      close();
      // `close` comes first and the wait gives the dialog time to go, so that sharing doesn't
      // start over it.
      await wait(CLOSED);
      await shareMedal(medal, viewer, medal.receiveTime);
    };
    return (
      <MedalDialog
        {...medal}
        nameWeight={nameWeight}
        buttonText={buttonText}
        onShare={canShare ? share : undefined}
        onClose={() => close()}
      />
    );
  };
  return Modal.dialog(dialog, context, { label: medal.badgeName, closeOnTapBackdrop });
}
