import { ZqTheme } from "#core/theme/theme.ts";
import DecorateScreen from "#pages/decorate/decorate_screen.tsx";
import { api } from "#pages/decorate/services/api.ts";
import { wearSkin } from "#pages/decorate/services/skins.ts";
import { countRendersOfRows } from "./themes.tsx";

/** So many frames. */
const PATIENCE = 120;
const nextFrame = () => new Promise(requestAnimationFrame);

/** Puts on a theme of the shop, which is open, and counts how many of 500 rows of books React draws again. */
export const countRendersBelow = () =>
  countRendersOfRows(
    async () => {
      const { data } = await api.getThemeTab();
      const before = ZqTheme.data;
      await wearSkin("theme", data.recommendInfo!.items[0]!);
      // The app hands its new theme to the module in its own time.
      for (let i = 0; ZqTheme.data === before && i < PATIENCE; i++) await nextFrame();
      if (ZqTheme.data === before) throw new Error("The theme is not put on");
    },
    <DecorateScreen tab="theme" />,
  );
