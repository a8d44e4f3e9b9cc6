import { type ReactNode, useId } from "react";

interface InnerShadowProps {
  color: string;
  /** In running pixels. */
  blur?: number;
  offset?: readonly [dx: number, dy: number];
  children: ReactNode;
}

/** Casts a shadow inside the edges of whatever its content draws. */
export function InnerShadow({ color, blur = 4, offset: [dx, dy] = [0, 0], children }: InnerShadowProps) {
  const id = useId();
  return (
    <div style={{ filter: `url(#${id})` }}>
      <svg width="0" height="0" style={{ position: "absolute" }} aria-hidden="true">
        <filter id={id} colorInterpolationFilters="sRGB">
          <feOffset in="SourceAlpha" dx={dx} dy={dy} result="moved" />
          <feFlood style={{ floodColor: color }} />
          <feComposite operator="out" in2="moved" />
          <feGaussianBlur stdDeviation={blur} />
          <feComposite operator="atop" in2="SourceGraphic" />
        </filter>
      </svg>
      {children}
    </div>
  );
}
