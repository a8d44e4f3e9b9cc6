import { HiBridge } from "#packages/hibridge/hibridge.ts";
import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/** The module's one URL-style bridge to the host. */
export const hibridge = new HiBridge();

/** The named method channels to the host. */
export const nativeBridge = {
  appChannel: new MethodChannel("app.channel"),
  themeChannel: new MethodChannel("theme.channel"),
  fontChannel: new MethodChannel("font.channel"),
};

const contexts = new Map<string, PageContext>();
let lastKey = 0;

/** Keeps a page for the host to refer back to, and gives the key to hand over. */
export function cacheContext(context: PageContext) {
  const key = String(++lastKey);
  contexts.set(key, context);
  return key;
}

/** The page behind a key; each key serves once. */
export function getCacheContext(key: string) {
  const context = contexts.get(key);
  contexts.delete(key);
  return context;
}
