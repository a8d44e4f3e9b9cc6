/** The pictures of the decoration theme: line art in plum ink, and the same on a blossom when selected. */

const INK = "#8c5a72";
const SHAPES = {
  store:
    "M12 7C9.8 5.4 7.2 4.8 4.4 4.8v12.4c2.8 0 5.4.6 7.6 2.2 2.2-1.6 4.8-2.2 7.6-2.2V4.8C16.8 4.8 14.2 5.4 12 7Zm0 0v12.4",
  bookshelf: "M4.5 4.5h4v15h-4Zm4 3h4v12h-4Zm5.7-.9 3.7-.9 3.2 13-3.7.9Z",
  community:
    "M12 4.6c4.9 0 8.6 3 8.6 7s-3.7 7-8.6 7c-1 0-2-.1-2.9-.4l-4 1.7 1-3.3a6.6 6.6 0 0 1-2.7-5c0-4 3.7-7 8.6-7Z",
  welfare:
    "M4.5 12v7.500h15V12m-16-4.500h17V12h-17ZM12 7.500v12M12 7.500C10 3 6 3.5 7 6c.5 1.2 2.5 1.5 5 1.5 2.5 0 4.5-.3 5-1.5 1-2.5-3-3-5 1.500Z",
  my: "M12 4a4.2 4.2 0 1 1 0 8.400A4.2 4.2 0 0 1 12 4ZM4.5 19.600c.6-2.8 3.5-4.4 7.5-4.400s6.9 1.6 7.5 4.400Z",
};

const picture = (size: string, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${content}</svg>`)}`;

const petals = [0, 72, 144, 216, 288]
  .map((turn) => `<circle cx="12" cy="5.2" r="6.4" transform="rotate(${turn} 12 12)"/>`)
  .join("");

const icon = (shape: string, isOn: boolean) =>
  picture(
    'viewBox="-8 -7 40 40"',
    `${isOn ? `<g fill="#e0658c">${petals}</g>` : ""}<path d="${shape}" fill="none" stroke="${isOn ? "#fff" : INK}" stroke-width="1.5" stroke-linejoin="round" stroke-linecap="round" ${isOn ? 'transform="translate(3 3) scale(.75)"' : ""}/>`,
  );

const blossom = (x: number, y: number, size: number, opacity: number) =>
  `<g transform="translate(${x} ${y}) scale(${size}) translate(-12 -12)" fill="#eb8fae" opacity="${opacity}">${petals}<circle cx="12" cy="12" r="2.5" fill="#fff3d6"/></g>`;

const background = picture(
  'viewBox="0 0 375 83" preserveAspectRatio="none"',
  `<linearGradient id="g" x2="0" y2="1"><stop stop-color="#fff4f6"/><stop offset="1" stop-color="#fbdfe7"/></linearGradient>
  <path fill="url(#g)" d="M0 0h375v83H0Z"/><path d="M375 10C340 6 322 16 296 5M0 66c30-6 44 6 74 0" fill="none" stroke="${INK}" stroke-opacity=".35" stroke-width="1.5"/>
  ${blossom(352, 9, 0.5, 0.6)}${blossom(322, 10, 0.35, 0.5)}${blossom(26, 66, 0.5, 0.5)}${blossom(62, 68, 0.35, 0.4)}`,
);

const icons = Object.entries(SHAPES).flatMap(([name, shape]) => [
  [`tabBar.img.nav-${name}`, icon(shape, false)],
  [`tabBar.img.nav-${name}-a`, icon(shape, true)],
]);

export const tabBar = { "tabBar.img.bgImg": background, "tabBar.color": INK, ...Object.fromEntries(icons) };
