import { SECURITY_CENTER } from "#core/http/addresses.ts";
import { baseUrl } from "#core/http/interceptors.ts";

/** Where readers look after their account: beside the service that the app speaks to. */
export function securityCenter() {
  const [, environment = ""] = /^https:\/\/(dev|oa|pre)/.exec(baseUrl) ?? [];
  return `https://${environment}${SECURITY_CENTER}?from=app`;
}
