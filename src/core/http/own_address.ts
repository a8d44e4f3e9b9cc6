import { OWN_DOMAINS } from "./addresses.ts";
import { baseUrl } from "./interceptors.ts";

/** Whether something comes from the service, or from where the module does. A stranger would learn who looks at it. */
export function isOwnAddress(address: string) {
  if (!URL.canParse(address)) return false;
  const { host, hostname } = new URL(address);
  const isNear = [location.href, baseUrl].some((near) => URL.canParse(near) && new URL(near).host === host);
  return isNear || OWN_DOMAINS.some((domain) => `.${hostname}`.endsWith(`.${domain}`));
}
