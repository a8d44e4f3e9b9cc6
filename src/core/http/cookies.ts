import { forgetWithReader } from "#core/user/reader.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { domains } from "./addresses.ts";
import type { HttpRequest } from "./client.ts";
import { CookieJar } from "./cookie_jar.ts";
import { requestAddress } from "./request_address.ts";

let cookieJar = new CookieJar();
/** The jar that each request was sent with: an answer to a reader before sets nothing for the next one. */
const jars = new WeakMap<object, CookieJar>();
forgetWithReader(() => {
  cookieJar = new CookieJar();
});

/** Letters that a cookie's value may hold, within double quotes or without. */
const VALUE = /^("?)[!#-+\--:<-[\]-~]*\1$/;

/** The host's description of user and installation, in the order in which the service gets it. */
export const askForCookies = () =>
  Promise.all([ZqData.ktguid, ZqData.ktkey, ZqData.appId, ZqData.areaId, ZqData.channel, ZqData.userInfo]);
const NAMES = ["ktguid", "ktkey", "appId", "areaId", "channel", "userInfo"];

const ownHosts = new Set(domains.map((origin) => new URL(origin).hostname));
/** The addresses of which the console has been told. */
const foreign = new Set<string>();

/** For an address that the app names: else its developer would look long for a log-in that has no effect. */
export function tellIfForeign(address: string) {
  if (foreign.has(address) || ownHosts.has(new URL(address).hostname)) return;
  foreign.add(address);
  console.warn(
    `velt: requests to ${address} go out without the reader's cookies, as a guest's: it is none of the service's own hosts (src/core/http/addresses.ts)`,
  );
}

/** Puts the host's values among the service's cookies. What the host no longer gives is no longer sent. */
export class Cookies {
  /** The "cookie" header of a request, or an empty text; nothing when the host has failed. */
  async load(request: HttpRequest, asked: Promise<Awaited<ReturnType<typeof askForCookies>> | undefined>) {
    jars.set(request, cookieJar);
    const values = await asked;
    if (!values) return;
    const headers = NAMES.map((name, i) => {
      const value = values[i] ?? "";
      if (!VALUE.test(value))
        throw new TypeError(`The host's value for the cookie ${name} has letters no cookie may have.`);
      return `${name}=${value}; Path=/${value ? "" : "; Max-Age=0"}`;
    });
    for (const origin of domains) for (const header of headers) cookieJar.set(header, origin);
    return cookieJar.get(requestAddress(request));
  }

  /** Keeps what the answer to a request has set. The host's own names stay the host's. */
  save(request: HttpRequest, setCookies: string[] = []) {
    const jar = jars.get(request) ?? cookieJar;
    for (const header of setCookies)
      if (!NAMES.includes(header.split("=")[0]!.trim())) jar.set(header, requestAddress(request));
  }
}
