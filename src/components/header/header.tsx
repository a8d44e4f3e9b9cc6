import { observer } from "mobx-react-lite";
import type { CSSProperties, ReactNode } from "react";
import { Application } from "#core/application.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { KtHeaderStatusBar, type KtHeaderStatusBarType } from "#packages/kt_ui/header_status_bar.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { mayGoBack } from "#toolkit/route.ts";
import css from "./header.module.css";

type ZqHeaderButtonType = "back" | "close";

interface ZqHeaderButtonProps {
  color?: string;
  /** Absent: closes the page. */
  onTap?: () => void;
}

export interface ZqHeaderProps {
  /** Drawn behind the whole header. */
  background?: ReactNode;
  backgroundColor?: string;
  leading?: ReactNode;
  leadingType?: ZqHeaderButtonType | "none";
  middle?: ReactNode;
  middleSpacing?: number;
  /** Also gives the phone's status bar its icons. */
  statusBarType?: KtHeaderStatusBarType;
  title?: string;
  trailing?: ReactNode;
}

/** The bar at the top of a page, clear of the phone's status bar. */
export function ZqHeader({ leadingType = "back", middleSpacing = 16, ...props }: ZqHeaderProps) {
  const { background, backgroundColor, leading, middle, statusBarType, title, trailing } = props;
  return (
    <header className={css.header} style={{ backgroundColor, "--spacing": `${middleSpacing}px` } as CSSProperties}>
      {background && <div className={css.background}>{background}</div>}
      {statusBarType && <StatusBar type={statusBarType} />}
      <div className={css.bar}>
        <div>
          {leading ??
            (leadingType === "back" ? (
              <ZqHeaderBackButton />
            ) : leadingType === "close" ? (
              <ZqHeaderCloseButton />
            ) : null)}
        </div>
        <div className={css.middle}>{middle ?? (title && <ZqHeaderTitle title={title} />)}</div>
        <div className={css.trailing}>{trailing}</div>
      </div>
    </header>
  );
}

/** Gives the phone's status bar its look on a page without a header of its own. */
export const StatusBar = observer(({ type }: { type: KtHeaderStatusBarType }) => (
  <KtHeaderStatusBar type={type} isDark={ZqTheme.data.isDark} />
));

/** The bar's height without the status bar, in pixels. */
ZqHeader.navigationBarHeight = 44;

export function ZqHeaderBackButton(props: ZqHeaderButtonProps) {
  return (
    <HeaderButton {...props} label="返回">
      <svg width="8" height="14" viewBox="0 0 8 14" fill="none" stroke="currentColor" aria-hidden="true">
        <path d="M7 1 1 7l6 6" strokeWidth="1.5" strokeLinecap="round" strokeLinejoin="round" />
      </svg>
    </HeaderButton>
  );
}

export function ZqHeaderCloseButton(props: ZqHeaderButtonProps) {
  return (
    <HeaderButton {...props} label="关闭">
      <SvgIcon name="resources/icons/close.svg" width="20px" />
    </HeaderButton>
  );
}

function HeaderButton({ color, onTap, label, children }: ZqHeaderButtonProps & { label: string; children: ReactNode }) {
  const context = usePageContext();
  const close = () => mayGoBack(context.route) && Application.router.pop(context);
  return (
    <button type="button" className={css.button} style={{ color }} aria-label={label} onClick={onTap ?? close}>
      {children}
    </button>
  );
}

export function ZqHeaderTitle({ color, title }: { color?: string; title: string }) {
  return (
    <h1 className={css.title} style={{ color }}>
      {title}
    </h1>
  );
}
