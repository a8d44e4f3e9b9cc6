/** A colour as "#FF6188", with alpha in front where there is any ("#80FF6188"), or as "rgba(255,97,136,.5)". */
type ColorText = string;
/** Its colours from start to end. */
type Gradient = readonly ColorText[];

type Tab = "store" | "bookshelf" | "community" | "welfare" | "my";

/** The colours and pictures that the app and the module wear, as one flat map. A colour that is missing is white. */
export interface Theme extends TabBar {
  isDark: boolean;
  /** It is one of the two that the app comes with. */
  isDefault: boolean;

  /** The brand's colours, and those of the membership. */
  primary1?: ColorText;
  secondary1?: ColorText;
  tertiary1?: ColorText;
  primary2?: ColorText;
  secondary2?: ColorText;
  tertiary2?: ColorText;
  /** Pages, and what lies on them. */
  primaryBgColor1?: ColorText;
  primaryBgColor2?: ColorText;
  secondaryBgColor1?: ColorText;
  secondaryBgColor2?: ColorText;
  /** What lies over pictures and behind sheets. */
  maskColor1?: ColorText;
  maskColor2?: ColorText;
  maskColor3?: ColorText;
  borderColor1?: ColorText;
  /** Texts, the strongest first; the sixth stands on the brand's colours. */
  color1?: ColorText;
  color2?: ColorText;
  color3?: ColorText;
  color4?: ColorText;
  color5?: ColorText;
  color6?: ColorText;

  primaryLinear1: Gradient;
  primaryLinear2: Gradient;
  secondaryLinear1: Gradient;
  secondaryLinear2: Gradient;
  rankLinear1: Gradient;
  rankLinear2: Gradient;
  rankLinear3: Gradient;
  rankLinear4: Gradient;
  memberLinear1: Gradient;
  memberLinear2: Gradient;
}

/** The bar below the main tabs. Pictures are addresses; without them the module's own stand there. */
type TabBar = {
  "tabBar.bgColor"?: ColorText;
  "tabBar.borderColor"?: ColorText;
  /** The names below the icons. */
  "tabBar.color"?: ColorText;
  "tabBar.img.bgImg"?: string;
  /** In pixels. */
  "tabBar.data.height"?: number;
  "tabBar.data.iconWidth"?: number;
  "tabBar.data.iconHeight"?: number;
} & {
  /** A tab's icon, and the same while the tab is open. */
  [Key in `tabBar.img.nav-${Tab}${"" | "-a"}`]?: string;
} & {
  /** The module's own icon shows, and moves when its tab opens; absent: in a theme that `isDefault`. */
  [Key in `tabBar.img.nav-${Tab}-webp`]?: boolean;
};
