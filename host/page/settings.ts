import { makeAutoObservable } from "mobx";
import type { themes } from "./themes.ts";

/** The people who can be logged in. The service knows them by these ids. */
export const users = {
  guest: { name: "Guest", id: "0", key: "" },
  lin: { name: "林晚舟", id: "10001", key: "key-lin" },
  su: { name: "苏木", id: "10002", key: "key-su" },
};

/** What the phone and its reader are like. The page's address sets it, and follows it. */
export class Settings {
  platform: "ios" | "android" = "ios";
  theme: keyof typeof themes = "day";
  user: keyof typeof users = "lin";
  network: "wifi" | "mobile" | "none" = "wifi";
  /** "1" or "0", as in the address. */
  teen = "0";
  /** Requests go through the app's own bridge path: what the app asks for on phones with a broken HTTPS stack. */
  routed = "0";

  constructor(address: URLSearchParams) {
    for (const name of Object.keys(this) as (keyof this)[]) {
      const value = address.get(name as string);
      if (value) this[name] = value as any;
    }
    makeAutoObservable(this);
  }

  set(values: Partial<Settings>) {
    Object.assign(this, values);
    const address = new URL(location.href);
    for (const [name, value] of Object.entries(values)) address.searchParams.set(name, String(value));
    history.replaceState(null, "", address);
  }

  get account() {
    return users[this.user];
  }
}
