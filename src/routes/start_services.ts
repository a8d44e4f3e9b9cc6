import { Application } from "#core/application.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { toMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { NativeFontLoader } from "#packages/native_font_adapter/native_font_loader.ts";
import { NoHandlerError } from "#wire/port_link.ts";
import { routes } from "./routes.tsx";
import { createRouter } from "./zq_router.ts";

/** Starts what the pages rely on. Resolves once a host has answered, or is known to be missing. */
export async function startServices(_isIos: boolean) {
  void new NativeFontLoader().loadFontIfNeeded();
  Application.router = createRouter(routes, toMonitorPage);
  await nativeBridge.appChannel.invoke("login.isLogin").catch((error) => {
    if (!(error instanceof NoHandlerError)) throw error;
  });
}
