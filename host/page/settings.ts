import { observable } from "mobx";

/** What can be chosen for the phone and its reader, by the words that the page's address uses. */
export const choices = {
  user: {
    guest: "Guest",
    reader: "林小满",
    member: "月下听风",
    yearly: "山有木兮",
    lapsed: "去年夏天: 会员已过期",
    old: "旧时光: 老会员卡",
    newcomer: "初来乍到: 首周免费",
    ending: "三日月: 会员快到期",
  },
  theme: { day: "Day", dark: "Dark", plum: "Plum" },
  platform: { ios: "iOS", android: "Android" },
  network: { wifi: "Wi-Fi", mobile: "Mobile", none: "Offline" },
  teen: { off: "Off", on: "On" },
  /** Whether day and night follow the phone's own setting; old phones have none. */
  daylight: { off: "By hand", on: "As the phone", none: "No such setting" },
  /** On Android the app may say that the phone's own HTTPS is broken: then it takes over every request. */
  routed: { off: "Direct", on: "Through the app" },
};

type Choices = typeof choices;
export type Settings = { [Name in Exclude<keyof Choices, "theme">]: keyof Choices[Name] } & {
  /** One of the choices, or the id of a theme that the app has downloaded. */
  theme: string;
};

/** The people who can be logged in. The service knows them by these ids. */
export const accounts = {
  guest: { id: "0", key: "" },
  reader: { id: "10001", key: "key-10001" },
  member: { id: "10002", key: "key-10002" },
  yearly: { id: "10003", key: "key-10003" },
  lapsed: { id: "10004", key: "key-10004" },
  old: { id: "10005", key: "key-10005" },
  newcomer: { id: "10006", key: "key-10006" },
  ending: { id: "10007", key: "key-10007" },
};

/** What the address says, and the usual phone and reader for what it leaves open. */
export function readSettings(address: URLSearchParams): Settings {
  const settings: Settings = {
    user: "reader",
    theme: "day",
    platform: "ios",
    network: "wifi",
    teen: "off",
    daylight: "off",
    routed: "off",
  };
  for (const [name, options] of Object.entries(choices)) {
    const value = address.get(name) ?? "";
    if (Object.hasOwn(options, value)) Object.assign(settings, { [name]: value });
  }
  return observable(settings);
}

/** Keeps a choice in the address, so that a reload or a copied link shows the same. */
export function writeSetting(name: string, value: string) {
  const address = new URL(location.href);
  address.searchParams.set(name, value);
  history.replaceState(null, "", address);
}
