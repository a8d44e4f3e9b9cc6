interface Cookie {
  name: string;
  value: string;
  domain: string;
  /** Only for the very host that set it, not for its subdomains. */
  hostOnly: boolean;
  path: string;
  secure: boolean;
  expires: number;
}

const within = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);
const below = (path: string, parent: string) =>
  path === parent || path.startsWith(parent.endsWith("/") ? parent : `${parent}/`);

/** The attributes of a "set-cookie" header by their names in small letters. */
function readAttributes(parts: string[]) {
  return new Map(
    parts.map((part) => {
      const [, key = "", value = ""] = /^\s*([^=]*?)\s*(?:=\s*(.*?)\s*)?$/.exec(part) ?? [];
      return [key.toLowerCase(), value];
    }),
  );
}

/** A wrong date or age counts as none: the cookie then lives as long as the module. */
function readExpiry(attributes: Map<string, string>) {
  const age = Number.parseInt(attributes.get("max-age") ?? "", 10);
  if (!Number.isNaN(age)) return Date.now() + age * 1000;
  const date = Date.parse(attributes.get("expires") ?? "");
  return Number.isNaN(date) ? Infinity : date;
}

/** Keeps cookies in memory by the standard rules (RFC 6265), as a page cannot use the browser's own. */
export class CookieJar {
  readonly #cookies = new Map<string, Cookie>();

  /** Stores the value of a "set-cookie" header of an answer from this address. */
  set(header: string, address: string) {
    const { hostname, pathname, protocol } = new URL(address);
    const [pair = "", ...parts] = header.split(";");
    const [, name, value = ""] = /^\s*([^=\s]+)\s*=\s*(.*?)\s*$/.exec(pair) ?? [];
    if (!name) throw new TypeError("A set-cookie header has no name and value.");
    const attributes = readAttributes(parts);
    const domain = attributes.get("domain")?.replace(/^\./, "").toLowerCase();
    if (domain && !within(hostname, domain)) return;
    const secure = attributes.has("secure");
    if (secure && protocol !== "https:") return;
    const path = attributes.get("path");
    const cookie: Cookie = {
      name,
      value,
      domain: domain || hostname,
      hostOnly: !domain,
      path: path?.startsWith("/") ? path : pathname.slice(0, pathname.lastIndexOf("/")) || "/",
      secure,
      expires: readExpiry(attributes),
    };
    this.#cookies.set([cookie.domain, cookie.path, name].join(), cookie);
  }

  /** The value of the "cookie" header for a request to this address. */
  get(address: string) {
    const { hostname, pathname, protocol } = new URL(address);
    const fits = ({ domain, hostOnly, path, secure, expires }: Cookie) =>
      (hostOnly ? hostname === domain : within(hostname, domain)) &&
      below(pathname, path) &&
      (protocol === "https:" || !secure) &&
      expires > Date.now();
    return [...this.#cookies.values()]
      .filter(fits)
      .sort((a, b) => b.path.length - a.path.length)
      .map(({ name, value }) => `${name}=${value}`)
      .join("; ");
  }
}
