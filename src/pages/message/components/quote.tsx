import type { ReactNode } from "react";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { PictureBox } from "./picture_box.tsx";
import css from "./quote.module.css";

/** What the reader had written, and where: one part below the other. */
export const Quote = ({ children }: { children: ReactNode }) => <div className={css.quote}>{children}</div>;

/** In one paragraph, whatever the lines were. */
export const QuoteText = ({ text }: { text: string }) => (
  <div className={css.part}>
    <p className={css.text}>{text.replace(/\s+/g, " ")}</p>
  </div>
);

/** Says in the quote's place that it was deleted. */
export const Gone = ({ text }: { text: string }) => <div className={css.part}>{text}</div>;

/** Text as the community writes it, in so many lines. */
export const QuoteRichText = ({ text, maxLines }: { text: string; maxLines: number }) => (
  <ExtendedRichText text={text} maxLines={maxLines} compact imageMaxWidth={18} bookColor="var(--primary1)" />
);

interface RichQuoteProps {
  picture?: string;
  /** A post has one, if only an empty one. */
  title?: string;
  text: string;
}

export const RichQuote = ({ picture, title, text }: RichQuoteProps) => (
  <div className={`${css.part} ${css.rich}`}>
    <PictureBox side={36} url={picture} />
    <div className={css.column}>
      {title && <p className={css.title}>{title}</p>}
      {text && <QuoteRichText text={text} maxLines={title === undefined ? 2 : 1} />}
    </div>
  </div>
);

interface QuoteLinkProps {
  tip: string;
  /** Empty: it leads nowhere. */
  url: string;
  children: ReactNode;
}

/** The way from a quote to what it is about. */
export function QuoteLink({ tip, url, children }: QuoteLinkProps) {
  const navigate = useNavigate();
  return (
    <button
      type="button"
      className={`${css.part} ${css.link}`}
      onClick={(event) => {
        event.stopPropagation(); // the message leads elsewhere
        if (url) navigate(url);
      }}
    >
      <span className={css.content}>{children}</span>
      {tip}
      <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(6)} color="var(--color4)" />
    </button>
  );
}
