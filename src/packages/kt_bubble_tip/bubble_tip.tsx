import { type MouseEvent, type ReactNode, useEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import css from "./bubble.module.css";
import { Bubble, type BubbleLook } from "./bubble.tsx";

/** Closes a bubble from its content or from its owner. */
export class BubbleTipController {
  readonly #tips = new Set<() => void>();

  close() {
    for (const close of this.#tips) close();
  }

  /** For the bubble itself. Gives the function that ends it. */
  connect(close: () => void) {
    this.#tips.add(close);
    return () => void this.#tips.delete(close);
  }
}

interface BubbleTipProps extends BubbleLook {
  /** Absent: there is no bubble. */
  content?: ReactNode;
  controller?: BubbleTipController;
  /** Opens the bubble by itself after so many milliseconds. */
  showDelay?: number;
  /** Runs after each tap on the target. */
  onTap?: () => void;
  /** The target. */
  children: ReactNode;
}

/** The fade and a while in which the tap that closed the bubble still arrives. */
const CLOSING = 300;

const keepTap = (event: MouseEvent) => event.stopPropagation();

/** Opens a bubble beside its target at a tap. */
export function BubbleTip({ content, children, ...props }: BubbleTipProps) {
  return content ? <OpenableBubble {...props} content={content} target={children} /> : children;
}

type OpenableBubbleProps = Omit<BubbleTipProps, "children"> & { target: ReactNode };

function OpenableBubble({ content, target, controller, showDelay, onTap, ...look }: OpenableBubbleProps) {
  const { overlay } = usePageContext();
  const box = useRef<HTMLButtonElement>(null);
  const [layer, setLayer] = useState<HTMLElement | null>(null);
  const [phase, setPhase] = useState<"closed" | "open" | "closing">("closed");
  const isShown = phase !== "closed";
  const close = () => setPhase((now) => (now === "open" ? "closing" : now));

  usePopGuard(() => {
    close();
    return false;
  }, phase === "open");
  useEffect(() => (isShown ? overlay.insert(<div ref={setLayer} />) : undefined), [overlay, isShown]);
  useEffect(() => controller?.connect(close), [controller]);
  useEffect(() => {
    if (phase !== "closing") return;
    const timer = setTimeout(() => setPhase("closed"), CLOSING);
    return () => clearTimeout(timer);
  }, [phase]);
  useEffect(() => {
    if (showDelay === undefined) return;
    const timer = setTimeout(() => setPhase("open"), showDelay);
    return () => clearTimeout(timer);
  }, [showDelay]);

  const tap = (event: MouseEvent) => {
    event.stopPropagation();
    if (isShown) close();
    else setPhase("open");
    onTap?.();
  };
  const bubble = (
    // biome-ignore lint/a11y: taps in the bubble are no taps on what is around the target
    <div onClick={keepTap}>
      <Bubble {...look} target={box} isClosing={phase === "closing"} onClose={close}>
        {content}
      </Bubble>
    </div>
  );
  return (
    <>
      <button ref={box} type="button" className={css.target} aria-expanded={phase === "open"} onClick={tap}>
        {target}
      </button>
      {layer && createPortal(bubble, layer)}
    </>
  );
}
