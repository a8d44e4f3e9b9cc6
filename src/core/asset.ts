/**
 * The address of a picture. Our own are drawn as SVG, whatever ending a theme or an older name gives;
 * the host's decoration pictures come as addresses of their own. A "webp" name is an animated picture, which can
 * stand beside a still one of the same name.
 */
export function asset(name: string) {
  if (/^[a-z]+:/i.test(name)) return name;
  return `./${name.replace(/\.webp$/, "_animated.svg").replace(/\.(png|jpe?g|gif)$/, ".svg")}`;
}
