import type { GatewaySettings } from "./gateway.ts";

/** The API and the configuration beside it, on each of the product's stages. */
const SERVICES = ["", "dev", "oa", "oa2", "oa3", "oa4", "pre"].flatMap((stage) => [
  `https://${stage}appapi.velt.example`,
  `https://${stage}config.velt.example`,
]);

/** The settings for a server on this port, whose own service answers for all public addresses. */
export function gatewaySettings(port: number): GatewaySettings {
  const own = [`http://127.0.0.1:${port}`, `http://localhost:${port}`];
  return {
    own,
    targets: Object.fromEntries([...SERVICES, ...own].map((origin) => [origin, own[0]!])),
    proxies: (process.env.CAPTURE_PROXY ?? "0.0.0.0:8888").split(","),
  };
}
