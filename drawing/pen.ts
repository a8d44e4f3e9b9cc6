// What all emoji are made of, on a grid of 48: at 18 pixels a stroke of 3 is about one pixel.
export const INK = "#5B2A3D";
export const RED = "#F0345E";
export const BLUE = "#4AB0F5";
export const LEAF = "#5DB48C";
export const WHITE = "#fff";

export const shape = (d: string, fill: string, more = "") => `<path d="${d}" fill="${fill}"${more}/>`;
export const line = (d: string, color = INK, width = 3.4) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
export const dot = (x: number, y: number, rx: number, fill = INK, ry = rx) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
export const placed = (content: string, x: number, y: number, size = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})rotate(${turn})scale(${size})">${content}</g>`;

/** A heart around 0, 0, about 20 wide. */
export const heart = (fill = RED) =>
  shape("M0 9C-6 5-10.5 .5-10.5-4A5.4 5.4 0 0 1 0-5.8 5.4 5.4 0 0 1 10.5-4C10.5 .5 6 5 0 9Z", fill);
/** A drop that hangs from 0, 0. */
export const drop = (fill = BLUE) => shape("M0 0C3 4 4.6 6.4 4.6 8.8A4.6 4.6 0 0 1-4.6 8.8C-4.6 6.4-3 4 0 0Z", fill);

/** From the top to the bottom. */
export type Colors = readonly [from: string, to: string];

const gradient = (from: string, to: string) =>
  `<linearGradient id="a" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** The whole picture. Shapes filled with "url(#a)" take the two colours. */
export const draw = (content: string, colors?: Colors) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" stroke-linecap="round" stroke-linejoin="round">${colors ? gradient(...colors) : ""}${content}</svg>\n`;
