import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "#pages/book_store/services/api.ts";

/** One tab of a page of themes. */
export interface Theme {
  title: string;
  /** Its tag. */
  id?: string;
  /** Its name in addresses. */
  name: string;
  /** Its number in requests. */
  type: string;
}

export interface ThemePage {
  /** The page's number in requests. */
  type: number;
  /** The theme to open first. */
  name: string;
  /** Shown when the service names none. */
  themes: readonly Theme[];
}

const MOST = 6;

/** As many themes as the bar has room for; the one that is asked for is always among them. */
export function themesInBar(themes: readonly Theme[], name: string) {
  const place = themes.findIndex((theme) => theme.name === name);
  if (place < MOST) return { themes: themes.slice(0, MOST), start: Math.max(0, place) };
  return { themes: [...themes.slice(0, MOST - 1), themes[place]!], start: MOST - 1 };
}

/** The themes that the service names for a page, or those that the page knows itself. */
export async function loadThemes({ type, name, themes }: ThemePage) {
  try {
    const { data = [] } = await api.getConfigTabInfo(type, name);
    const named = data.map(({ title = "", name = "", id, type }) => ({ title, name, id, type: String(type) }));
    if (named.length) return themesInBar(named, name);
  } catch (error) {
    ZqLogger.error(`The themes of a page could not be loaded: ${error}`);
  }
  return themesInBar(themes, name);
}
