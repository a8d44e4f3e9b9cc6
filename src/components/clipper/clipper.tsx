import type { ReactNode } from "react";
import { customShapeBorder } from "#core/decoration/custom_shape_border.ts";

/** Cuts its content to an SVG path, stretched to the content's size. */
export const Clipper = ({ path, children }: { path: string; children: ReactNode }) => (
  <div style={customShapeBorder(path)}>{children}</div>
);
