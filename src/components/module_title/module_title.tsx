import type { ReactNode } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import css from "./module_title.module.css";
import { TitleCountdown } from "./title_countdown.tsx";

interface ModuleTitleProps {
  icon?: ReactNode;
  title?: ReactNode;
  titleSize?: Size;
  /** Stands in a pill behind the title. */
  titleTag?: string;
  /** What is left at first, for a count-down. */
  seconds?: number;
  /** When that was so (`Date.now()`). Rows of long lists give it, as they are drawn anew whenever they come into sight. */
  since?: number;
  /** A view at the right end, in place of the text that leads to more. */
  action?: ReactNode;
  actionTitle?: string;
  /** "link": an arrow behind the text. */
  actionIcon?: "link";
  actionColor?: string;
  onTapAction?: () => void;
}

/** The heading above a section of a page. */
export function ModuleTitle({ icon, title, titleSize, titleTag, seconds, since, action, ...more }: ModuleTitleProps) {
  return (
    <div className={css.row}>
      {icon && <span className={css.icon}>{icon}</span>}
      {title && (
        <h2 className={css.title} style={{ fontSize: titleSize }}>
          {title}
        </h2>
      )}
      {titleTag && <span className={css.tag}>{titleTag}</span>}
      {seconds !== undefined && seconds >= 0 && <TitleCountdown seconds={seconds} since={since} />}
      {action ? <span className={css.action}>{action}</span> : more.actionTitle && <TextAction {...more} />}
    </div>
  );
}

type TextActionProps = Pick<ModuleTitleProps, "actionTitle" | "actionIcon" | "actionColor" | "onTapAction">;

function TextAction({ actionTitle, actionIcon, actionColor, onTapAction }: TextActionProps) {
  const content = (
    <>
      {actionTitle}
      {actionIcon && <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />}
    </>
  );
  const look = { className: `${css.action} ${css.text}`, style: { color: actionColor } };
  if (!onTapAction) return <span {...look}>{content}</span>;
  return (
    <button type="button" {...look} onClick={onTapAction}>
      {content}
    </button>
  );
}
