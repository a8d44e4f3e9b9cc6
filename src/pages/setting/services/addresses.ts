import { baseUrl } from "#core/http/interceptors.ts";

/** The maker's own sites: of accounts, with what readers agree to, and the host of the one that keeps accounts safe. */
export const ACCOUNT_SITE = "https://account.kostra.example";
const SECURITY_CENTER = "safe.kostra.example";
export const APP_STORE = "https://apps.velt.example/app/id1000000001";

/** Where readers look after their account: beside the service that the app speaks to. */
export function securityCenter() {
  const [, environment = ""] = /^https:\/\/(dev|oa|pre)/.exec(baseUrl) ?? [];
  return `https://${environment}${SECURITY_CENTER}?from=app`;
}
