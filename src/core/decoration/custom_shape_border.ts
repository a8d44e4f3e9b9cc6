import type { CSSProperties } from "react";

const SVG = "http://www.w3.org/2000/svg";
const masks = new Map<string, string>();

function sizeOf(path: string) {
  const svg = document.createElementNS(SVG, "svg");
  const shape = svg.appendChild(document.createElementNS(SVG, "path"));
  shape.setAttribute("d", path);
  document.body.append(svg); // only an element in the page has a size
  const { width, height } = shape.getBBox();
  svg.remove();
  return `${width} ${height}`;
}

function maskOf(path: string) {
  const mask = masks.get(path);
  if (mask) return mask;
  const picture = `<svg xmlns="${SVG}" viewBox="0 0 ${sizeOf(path)}" preserveAspectRatio="none"><path d="${path}"/></svg>`;
  const made = `url("data:image/svg+xml,${encodeURIComponent(picture)}") 0 0 / 100% 100%`;
  masks.set(path, made);
  return made;
}

/** Gives an element the outline of an SVG path that starts at 0, 0, stretched to the element's size. */
export const customShapeBorder = (path: string): CSSProperties => ({ mask: maskOf(path) });
