import { reaction } from "mobx";
import {
  type ComponentProps,
  type MouseEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from "react";
import { createPortal } from "react-dom";
import { useVisibility } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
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
  /**
   * Opens the bubble by itself once the reader has had its page in front for so many milliseconds. It then takes no tap from
   * what lies below it.
   */
  showDelay?: number;
  /** Closes it by itself after so many milliseconds. */
  lifetime?: number;
  /** Runs after each tap on the target. */
  onTap?: () => void;
  /** The target: what stands in it or, when its look says it all, its name. */
  children?: ReactNode;
  label?: string;
  className?: string;
}

/** The fade and a while in which the tap that closed the bubble still arrives. */
const CLOSING = 300;

const keepTap = (event: MouseEvent) => event.stopPropagation();

/** A tooltip: opens a bubble beside its target at a tap. As long as it is closed there is only the target. */
export function BubbleTip(props: BubbleTipProps) {
  const { content, controller, showDelay, lifetime, onTap, label, className = "", children, ...look } = props;
  const page = usePageContext();
  const box = useRef<HTMLButtonElement>(null);
  const [phase, setPhase] = useState<"closed" | "open" | "closing">("closed");
  const [isUnasked, setUnasked] = useState(false);
  const close = () => setPhase((now) => (now === "open" ? "closing" : now));

  useEffect(() => {
    if (showDelay === undefined) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const open = () => {
      unfollow();
      setUnasked(true);
      setPhase("open");
    };
    const unfollow = reaction(
      () => page.isInFront,
      (isInFront) => {
        clearTimeout(timer);
        if (isInFront) timer = setTimeout(open, showDelay);
      },
      { fireImmediately: true },
    );
    return () => {
      unfollow();
      clearTimeout(timer);
    };
  }, [page, showDelay]);
  useEffect(() => {
    if (phase !== "open" || lifetime === undefined) return;
    const timer = setTimeout(close, lifetime);
    return () => clearTimeout(timer);
  }, [phase, lifetime]);

  if (!content) return children;
  const tap = (event: MouseEvent) => {
    event.stopPropagation();
    if (phase === "closed") setPhase("open");
    else close();
    onTap?.();
  };
  return (
    <>
      <button
        ref={box}
        type="button"
        className={`${css.target} ${className}`}
        aria-label={label}
        aria-expanded={phase === "open"}
        onClick={tap}
      >
        {children}
      </button>
      {phase !== "closed" && (
        <OpenBubble
          {...look}
          target={box}
          controller={controller}
          isClosing={phase === "closing"}
          isUnasked={isUnasked}
          onClose={close}
          onClosed={() => {
            setUnasked(false);
            setPhase("closed");
          }}
        >
          {content}
        </OpenBubble>
      )}
    </>
  );
}

interface OpenBubbleProps extends ComponentProps<typeof Bubble> {
  controller?: BubbleTipController;
  onClosed: () => void;
}

function OpenBubble({ controller, onClosed, ...bubble }: OpenBubbleProps) {
  const { target, isClosing, isUnasked, onClose } = bubble;
  const { overlay } = usePageContext();
  const [layer, setLayer] = useState<HTMLElement | null>(null);
  const close = useEffectEvent(onClose);
  const end = useEffectEvent(onClosed);

  usePopGuard(() => {
    onClose();
    return false;
  }, !isClosing && !isUnasked);
  useEffect(() => {
    if (!isUnasked) return;
    const touch = new AbortController();
    document.addEventListener("pointerdown", () => close(), { capture: true, signal: touch.signal });
    return () => touch.abort();
  }, [isUnasked]);
  useEffect(() => overlay.insert(<div ref={setLayer} />), [overlay]);
  useVisibility(target, { onInvisible: onClose }); // the app may show another tab, and the bubble lies over all of them
  useEffect(() => controller?.connect(() => close()), [controller]);
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(() => end(), CLOSING);
    return () => clearTimeout(timer);
  }, [isClosing]);

  const view = (
    // biome-ignore lint/a11y: taps in the bubble are no taps on what is around the target
    <div onClick={keepTap}>
      <Bubble {...bubble} />
    </div>
  );
  return layer && createPortal(view, layer);
}
