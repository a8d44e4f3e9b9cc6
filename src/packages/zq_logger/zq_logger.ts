const SWITCH = "velt.log";

const isOn = () => {
  try {
    return !!localStorage.getItem(SWITCH);
  } catch {
    return false; // a web view may refuse storage; then nobody has switched the log on
  }
};

/**
 * The module's own log lines. They stay silent for readers; a developer sees them in the browser's console after
 * `localStorage.setItem("velt.log", "1")` and a reload.
 */
export const ZqLogger = isOn()
  ? {
      debug: (text: unknown) => console.debug(`[Velt Debug]: ${text}`),
      error: (text: unknown) => console.error(`[Velt Error]: ${text}`),
    }
  : { debug: (_text: unknown) => {}, error: (_text: unknown) => {} };
