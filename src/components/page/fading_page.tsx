import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StatusBar, ZqHeaderBackButton } from "#components/header/header.tsx";
import css from "./fading_page.module.css";
import { Page } from "./page.tsx";
import type { Fade } from "./use_fade.ts";

interface FadingPageProps {
  /** From `useFade`, whose `start` the content holds. */
  fade: Fade;
  title?: string;
  /** At the end of the header, in the colour of its buttons. */
  trailing?: ReactNode;
  /** Takes the place of closing the page. */
  onBack?: () => void;
  /** What lies under the header is dark or colourful: buttons and title are white until it appears. */
  isOnPicture?: boolean;
  className?: string;
  /** Begins at the top of the screen, under the header. */
  children: ReactNode;
}

/** A page with a transparent header, which appears as the reader scrolls. */
export function FadingPage({ fade, title, trailing, onBack, isOnPicture = false, ...props }: FadingPageProps) {
  const { className = "", children } = props;
  return (
    <div ref={fade.page} className={`${css.page} ${isOnPicture ? css.onPicture : ""} ${className}`}>
      <Page
        backgroundColor="transparent"
        statusBarType={undefined}
        background={
          <>
            {isOnPicture ? <Icons fade={fade} /> : <StatusBar type="dark" />}
            <div className={css.veil} />
          </>
        }
        leading={<ZqHeaderBackButton color="var(--ink)" onTap={onBack} />}
        middle={title && <h1 className={css.title}>{title}</h1>}
        trailing={trailing && <div className={css.trailing}>{trailing}</div>}
      >
        <div className={css.body}>{children}</div>
      </Page>
    </div>
  );
}

/** The phone's own icons follow once, in the middle of the way. */
const Icons = observer(({ fade }: { fade: Fade }) => <StatusBar type={fade.isOver ? "dark" : "white"} />);
