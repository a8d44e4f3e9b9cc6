import { type CSSProperties, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import { asset } from "#core/asset.ts";
import { isOwnAddress } from "#core/http/own_address.ts";
import { atNextTry } from "#core/user/until_answered.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Emoji } from "./emoji.ts";
import type { Img } from "./img.ts";
import { InlineLink } from "./inline_link.tsx";
import { NamedBook } from "./named_book.ts";
import { cutRuns, readText } from "./read_text.ts";
import css from "./rich_text.module.css";
import type { Run } from "./runs.ts";

interface RunOptions {
  /** The widest that pictures get, in sizes of the drawing. */
  imageMaxWidth?: number;
  bookColor?: string;
  onTapBook?: (book: NamedBook) => void;
}

interface ExtendedRichTextProps extends RunOptions {
  /** As the service gives it. */
  text?: string;
  /** Before the text, such as `LeadingTextSpan`. */
  leading?: ReactNode;
  /** After the text, and also after the dots where it is cut. */
  trailing?: ReactNode;
  /** After the dots only, such as `DetailTextSpan`. */
  overflow?: ReactNode;
  maxLines?: number;
  /** Leaves out spare blanks and empty lines. */
  compact?: boolean;
  className?: string;
}

const EmojiImage = ({ emoji }: { emoji: Emoji }) => (
  <img className={css.emoji} src={asset(emoji.asset)} alt={emoji.desc} />
);

/** A picture of the service's; in its place what it says, when it doesn't come or is a stranger's. */
function InlineImage({ img, maxWidth }: { img: Img; maxWidth?: number }) {
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => (hasFailed ? atNextTry(() => setHasFailed(false)) : undefined), [hasFailed]);
  if (hasFailed || !isOwnAddress(img.url)) return `[${img.alt}]`;
  const { width, height } = img.getSize(maxWidth);
  const style = { width: ppx(width), height: ppx(height) };
  const src = `${img.url}?imageMogr2/format/webp`;
  const fail = () => setHasFailed(true);
  return <img className={css.img} style={style} src={src} alt={img.alt} decoding="async" onError={fail} />;
}

function showRun(run: Run, index: number, { imageMaxWidth, bookColor, onTapBook }: RunOptions) {
  if (typeof run === "string") return run;
  if (run instanceof Emoji) return <EmojiImage key={index} emoji={run} />;
  if (!(run instanceof NamedBook)) return <InlineImage key={index} img={run} maxWidth={imageMaxWidth} />;
  return (
    <InlineLink key={index} color={bookColor} onTap={onTapBook && (() => onTapBook(run))}>
      {run.title}
    </InlineLink>
  );
}

/** How much room the last line has left between its dots and its tail: it may end early. */
function roomBefore(tail: Element, box: Element) {
  const { top, bottom, width } = tail.getBoundingClientRect();
  const { left, right } = box.getBoundingClientRect();
  const content = document.createRange();
  content.selectNodeContents(box);
  content.setStartAfter(tail);
  const ends = [...content.getClientRects()].filter((part) => part.top < bottom - 1 && part.bottom > top + 1);
  const dots = Number.parseFloat(getComputedStyle(box).fontSize);
  return Math.max(right - width - dots - Math.max(left, ...ends.map((part) => part.right)), 0);
}

/** Marks a text that its lines cut, so that the tail shows. Nothing is drawn again for it. */
function useCutMark(text: string | undefined, hasTail: boolean) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!hasTail) return;
    const observer = new ResizeObserver(([{ target, contentRect }]: any) => {
      delete target.dataset.cut;
      if (target.scrollHeight <= target.clientHeight + 1) return;
      target.style.setProperty("--height", `${contentRect.height}px`);
      target.dataset.cut = "";
      target.style.setProperty("--room", `${roomBefore(target.querySelector(`.${css.tail}`), target)}px`);
    });
    observer.observe(box.current!);
    return () => observer.disconnect();
  }, [text, hasTail]);
  return box;
}

/** What readers have written: words, emoji, pictures and names of books. Each text is read once. */
export function ExtendedRichText(props: ExtendedRichTextProps) {
  const { text = "", leading, trailing, overflow, maxLines, compact, className = "", ...options } = props;
  const tail = maxLines ? (trailing ?? overflow) : undefined;
  const box = useCutMark(text, Boolean(tail));
  const runs = readText(text, compact);
  // A line holds no more characters than four for each em; what no line shows need not be laid out.
  const shown = maxLines ? cutRuns(runs, maxLines * Math.ceil(innerWidth / 3)) : runs;
  const content = (
    <>
      {leading}
      {shown.map((run, i) => showRun(run, i, options))}
      {trailing}
    </>
  );
  if (!maxLines) return <div className={`${css.text} ${className}`}>{content}</div>;
  return (
    <div
      ref={box}
      className={`${css.text} ${css.limited} ${className}`}
      style={{ "--lines": maxLines } as CSSProperties}
    >
      <div>
        {tail && <span className={css.strip} />}
        {tail && <span className={css.tail}>{tail}</span>}
        {content}
      </div>
    </div>
  );
}
