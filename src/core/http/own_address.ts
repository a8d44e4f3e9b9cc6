import { by, list, text } from "#core/model/decode.ts";
import { OWN_DOMAINS } from "./addresses.ts";
import { baseUrl } from "./interceptors.ts";

/** Whether something comes from the service, or from where the module does. A stranger would learn who looks at it. */
export function isOwnAddress(address: string) {
  if (!URL.canParse(address)) return false;
  const { host, hostname } = new URL(address);
  const isNear = [location.href, baseUrl].some((near) => URL.canParse(near) && new URL(near).host === host);
  return isNear || OWN_DOMAINS.some((domain) => `.${hostname}`.endsWith(`.${domain}`));
}

/** The address of a picture that a link or another reader has named: none unless it is our own. */
export const ownPicture = by((found) => [text.or("").read(found, {})].find(isOwnAddress));

/** Those of several that are our own. */
export const ownPictures = by((found) => list(text).or([]).read(found, {}).filter(isOwnAddress));
