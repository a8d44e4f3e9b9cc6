import { pictureUrl } from "#components/book_cover/cover_address.ts";
import { Theme } from "./decorations.ts";

/** The screens that a theme shows itself on. */
const SCREENS = ["shelf", "store", "welfare", "my"];

const themeOf = (id: string, name: string, look: "day" | "dark") => {
  const picture = (screen: string) => pictureUrl(`/static/theme/${look}/${screen}.webp`);
  return Theme.fromJson({
    id,
    name,
    packageName: look === "day" ? "defaultDay" : "defaultDark",
    status: 1,
    applyMode: look === "day" ? 1 : 2,
    imgUrl: picture("card"),
    originImgUrlList: SCREENS.map(picture),
  });
};

/** The looks that the app comes with, which nobody sells. */
export const DefaultTheme = {
  /** By day and by night. New ones each time: whoever lists them marks the one in use. */
  get defaults() {
    return [themeOf("-1", "墨柚佳人", "day"), themeOf("-2", "夜阑人静", "dark")] as const;
  },
  getDefaultId: (isDark: boolean) => (isDark ? "-2" : "-1"),
};
