/**
 * The address of a picture. Our own are drawn as SVG, whatever ending a theme or an older name gives;
 * the host's decoration pictures come as addresses of their own.
 */
export function asset(name: string) {
  if (/^[a-z]+:/i.test(name)) return name;
  return `./${name.replace(/\.(png|webp|jpe?g|gif)$/, ".svg")}`;
}
