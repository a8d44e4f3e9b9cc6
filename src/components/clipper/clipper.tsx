import type { ReactNode } from "react";
import { customShapeBoder } from "#core/decoration/custom_shape_border.ts";

/** Cuts its content to an SVG path, stretched to the content's size. */
export const Clipper = ({ path, children }: { path: string; children: ReactNode }) => (
  <div style={customShapeBoder(path)}>{children}</div>
);
