import { type MouseEvent, type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from "react";
import css from "./bubble.module.css";
import { ARROW_HEIGHT, bubbleOutline, placeBubble, type Size } from "./bubble_shape.ts";

export interface BubbleLook {
  radius?: number;
  /** The gap between the arrow's tip and the target. */
  spacing?: number;
  color?: string;
  /** Lies over the rest of the screen. */
  maskColor?: string;
  /** Closes it at any touch beside it, and with a tap in it. */
  closeOnTouch?: boolean;
}

interface BubbleProps extends BubbleLook {
  target: RefObject<HTMLElement | null>;
  isClosing: boolean;
  /** It has opened by itself: touches beside it go to what lies below. */
  isUnasked: boolean;
  onClose: () => void;
  children: ReactNode;
}

const NOWHERE = new DOMRect();

/** A bubble beside its target, over a mask that closes it. */
export function Bubble(props: BubbleProps) {
  const { target, isClosing, isUnasked, onClose, maskColor, closeOnTouch, children, ...look } = props;
  const { radius = 4, spacing = 0, color = "#000000cc" } = look;
  const layer = useRef<HTMLDivElement>(null);
  const box = useRef<HTMLDivElement>(null);
  const [size, setSize] = useState<Size>();

  useLayoutEffect(() => {
    const measure = () => setSize({ width: box.current!.offsetWidth, height: box.current!.offsetHeight });
    measure();
    const sizes = new ResizeObserver(measure);
    sizes.observe(box.current!);
    return () => sizes.disconnect();
  }, []);

  const { clientLeft: left = 0, clientWidth: width = 0 } = layer.current ?? {};
  const { x, y, width: targetWidth, height } = target.current?.getBoundingClientRect() ?? NOWHERE;
  const inLayer = new DOMRect(x - left, y, targetWidth, height);
  const place = size && placeBubble(inLayer, size, spacing, { width, height: innerHeight });
  const style = place && {
    top: place.top,
    left: place.left,
    clipPath: `path("${bubbleOutline(size, radius, place.arrowX, place.isAbove)}")`,
  };
  /** What a hasty second tap hits is on its way out. */
  const tapContent = (event: MouseEvent) => {
    if (isClosing) event.stopPropagation();
    else if (closeOnTouch) onClose();
  };
  return (
    <div ref={layer} className={`${css.layer} ${isClosing ? css.closing : ""}`} data-unasked={isUnasked || undefined}>
      {/* biome-ignore lint/a11y: a tap beside the bubble closes it */}
      <div
        className={css.mask}
        style={{ background: maskColor }}
        onClick={onClose}
        onPointerDown={closeOnTouch ? onClose : undefined}
      />
      <div
        ref={box}
        className={css.bubble}
        onClickCapture={tapContent}
        style={{ background: color, [place?.isAbove ? "paddingBottom" : "paddingTop"]: ARROW_HEIGHT, ...style }}
      >
        {children}
      </div>
    </div>
  );
}
