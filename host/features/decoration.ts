import type { Theme } from "../../wire/theme.ts";
import { BridgeError, type Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";
import { themes } from "../page/themes.ts";

/** How long a package takes to come, in milliseconds. */
const DOWNLOAD = { wifi: 1200, mobile: 5000 };
/** The themes that the app comes with, as the service and the module name them. */
const DEFAULTS: Record<string, string> = { "-1": "day", "-2": "dark" };

const nameOf = (id: string) => DEFAULTS[id] ?? id;
const idOf = (name: string) => Object.keys(DEFAULTS).find((id) => DEFAULTS[id] === name) ?? name;

/** The packages that the phone has, by kind and id, with their versions. */
const packages = new Map<string, string>();
/** What the reader reads on. */
let background = "0";

const status = (kind: string, id: string, updateTime: string) => ({
  status: id in DEFAULTS || packages.get(`${kind} ${id}`) === updateTime ? 2 : 0,
});

async function download(
  kind: string,
  id: string,
  { updateTime, url }: { updateTime: string; url: string },
  host: Host,
) {
  const { network } = host.settings;
  if (network === "none") throw new BridgeError(-1, "网络异常，请检查网络设置");
  const started = Date.now();
  const answer = await fetch(url).catch(() => undefined);
  if (!answer?.ok) throw new BridgeError(-2, "装扮包下载失败，请稍后再试");
  const { data } = await answer.json();
  await new Promise((done) => setTimeout(done, DOWNLOAD[network] - (Date.now() - started)));
  packages.set(`${kind} ${id}`, updateTime);
  return data;
}

/** Themes and reading backgrounds: the app downloads, keeps and wears them. */
export default {
  paths: {
    "/decorate/darkMode/status": (_parameters, { settings }) => ({
      status: { off: 0, on: 1, none: -1 }[settings.daylight],
    }),
    "/decorate/darkMode/follow": (_parameters, host) => host.change("daylight", "on"),
    "/decorate/darkMode/unfollow": (_parameters, host) => host.change("daylight", "off"),
    "/decorate/theme/last": ({ isDark }, host) => ({ id: idOf(host.lastThemes[isDark === "1" ? "dark" : "day"]) }),
    "/decorate/theme/:id/status": ({ id, updateTime }) => status("theme", id, updateTime),
    "/decorate/theme/:id/download": async ({ id, ...version }, host) => {
      themes[id] = (await download("theme", id, version, host)) as Theme;
    },
    "/decorate/theme/:id/use": ({ id }, host) => {
      if (!themes[nameOf(id)]) throw new BridgeError(-3, "主题还没有下载");
      return host.change("theme", nameOf(id));
    },
    "/decorate/background/using": () => ({ id: background }),
    "/decorate/background/:id/status": ({ id, updateTime }) => status("background", id, updateTime),
    "/decorate/background/:id/download": ({ id, ...version }, host) => download("background", id, version, host),
    "/decorate/background/:id/use": ({ id }) => {
      background = id;
    },
  },
} satisfies Feature;
