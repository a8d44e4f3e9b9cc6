/** The pictures of the decoration theme: line art in plum ink, and the same on a blossom when selected. */

const INK = "#8c5a72";
/**
 * The shapes are drawn around the point 12 12, which the petals and the scaling in icon rely on.
 * The keys become part of the names in icons.
 */
const SHAPES = {
  store:
    "M12 7C9.8 5.4 7.2 4.8 4.4 4.8v12.4c2.8 0 5.4.6 7.6 2.2 2.2-1.6 4.8-2.2 7.6-2.2V4.8C16.8 4.8 14.2 5.4 12 7Zm0 0v12.4",
  bookshelf: "M4.5 4.5h4v15h-4Zm4 3h4v12h-4Zm5.7-.9 3.7-.9 3.2 13-3.7.9Z",
  community:
    "M12 4.6c4.9 0 8.6 3 8.6 7s-3.7 7-8.6 7c-1 0-2-.1-2.9-.4l-4 1.7 1-3.3a6.6 6.6 0 0 1-2.7-5c0-4 3.7-7 8.6-7Z",
  welfare:
    "M4.5 12v7.5h15V12m-16-4.5h17V12h-17ZM12 7.5v12M12 7.5C10 3 6 3.5 7 6c.5 1.2 2.5 1.5 5 1.5 2.5 0 4.5-.3 5-1.5 1-2.5-3-3-5 1.5Z",
  my: "M12 4a4.2 4.2 0 1 1 0 8.4A4.2 4.2 0 0 1 12 4ZM4.5 19.6c.6-2.8 3.5-4.4 7.5-4.4s6.9 1.6 7.5 4.4Z",
};

/**
 * Encoding is needed because a bare "#", as in the colours, would end the data URL and begin a
 * fragment.
 */
const picture = (size: string, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${content}</svg>`)}`;

/**
 * Five circles, a fifth of a turn apart, make the blossom. The first reaches up to 5.2 - 6.4 =
 * -1.2, beyond the shapes' own field, hence the wider viewBox in icon.
 */
const petals = [0, 72, 144, 216, 288]
  .map((turn) => `<circle cx="12" cy="5.2" r="6.4" transform="rotate(${turn} 12 12)"/>`)
  .join("");

/**
 * On a blossom the shape shrinks to three quarters without leaving the centre: 12 becomes 3 + 12 ×
 * .75 = 12.
 */
const icon = (shape: string, isOn: boolean) =>
  picture(
    'viewBox="-8 -7 40 40"',
    `${isOn ? `<g fill="#e0658c">${petals}</g>` : ""}<path d="${shape}" fill="none" stroke="${isOn ? "#fff" : INK}" stroke-width="1.5" stroke-linejoin="round" stroke-linecap="round" ${isOn ? 'transform="translate(3 3) scale(.75)"' : ""}/>`,
  );

/** Falling petals, as the bar stretches its picture to its own height. */
const fallen = [
  [46, 12, 20],
  [88, 58, 70],
  [121, 20, 130],
  [166, 66, 10],
  [203, 14, 60],
  [262, 50, 150],
  [281, 12, 100],
  [330, 62, 40],
  [361, 22, 80],
]
  .map(([x, y, turn]) => `<path d="M0-6C4-3 4 3 0 6-4 3-4-3 0-6Z" transform="translate(${x} ${y}) rotate(${turn})"/>`)
  .join("");

/**
 * Without preserveAspectRatio="none" the picture would keep its proportions instead of filling a
 * bar of another shape. The id g is local to this image, since a data URL is a document of its
 * own.
 */
const background = picture(
  'viewBox="0 0 375 83" preserveAspectRatio="none"',
  `<linearGradient id="g" x2="0" y2="1"><stop stop-color="#fff4f6"/><stop offset="1" stop-color="#fbdde6"/></linearGradient>
  <path fill="url(#g)" d="M0 0h375v83H0Z"/><path fill="#e9a3b9" d="M0 0h375v1H0Z"/><g fill="#eb8fae" opacity=".4">${fallen}</g>`,
);

/**
 * Each shape gives two pairs, such as "tabBar.img.nav-store" and, for the selected state,
 * "tabBar.img.nav-store-a". flatMap removes one level only, so the pairs stay whole for
 * Object.fromEntries.
 */
const icons = Object.entries(SHAPES).flatMap(([name, shape]) => [
  [`tabBar.img.nav-${name}`, icon(shape, false)],
  [`tabBar.img.nav-${name}-a`, icon(shape, true)],
]);

export const tabBar = { "tabBar.img.bgImg": background, "tabBar.color": INK, ...Object.fromEntries(icons) };
