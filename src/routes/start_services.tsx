import { when } from "mobx";
import { configureBookCovers } from "#components/book_cover/cover_address.ts";
import { Application } from "#core/application.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { WEB_SITE } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { toMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { fontManager } from "#core/style/font.ts";
import { watchReader } from "#core/user/reader.ts";
import { VideoPlayerManager } from "#packages/kt_video_player/video_player_manager.ts";
import { ensureMonitor } from "#packages/monitor/monitor.ts";
import { NativeFontLoader } from "#packages/native_font_adapter/native_font_loader.ts";
import { device } from "#platform/device.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { CallError } from "#wire/port_link.ts";
import { serveHost } from "./app_handler.ts";
import { bookShelf, startBookShelf } from "./book_shelf.tsx";
import { registerEventRouter } from "./hibridge_router.ts";
import { preloadPages } from "./page.tsx";
import { routes } from "./routes.tsx";
import { handleUncaught, isHostMissing } from "./uncaught_errors.ts";
import { createRouter } from "./zq_router.ts";

const InputSheet = lazyPage(async () => (await import("#components/input_sheet/input_sheet.tsx")).InputSheet);

/** The serif of the books comes first; the interface's own fonts only an Android host has. */
async function loadFonts() {
  await new NativeFontLoader().loadFontIfNeeded();
  if (device.isAndroid) await fontManager.readNativeFont();
}

/** How long the host may take to answer before the first page shows all the same, in milliseconds. */
const PATIENCE = 1500;

/** Starts what the pages rely on. Resolves once the host has answered, or does not as it should. */
export async function startServices() {
  watchReader(); // first, as everyone else loads anew at the same events
  void loadFonts();
  serveHost();
  registerEventRouter();
  ensureMonitor();
  dioManager.configure();
  void ConfigResource.init();
  configureBookCovers();
  VideoPlayerManager.setHeaders({ referer: WEB_SITE });
  Modal.InputSheet = InputSheet;
  Application.bookShelf = bookShelf;
  Application.router = createRouter(routes, toMonitorPage);
  void startBookShelf();
  void HiveManager.individualizationBox.then((box) => box.syncLate()); // the host hears of a phone that stores nothing
  void when(
    () => lifecycle.get() === "paused",
    () => preloadPages(/^\/modal\/book/),
  ); // nobody waits for it then
  await nativeBridge.appChannel.invoke("login.isLogin", undefined, AbortSignal.timeout(PATIENCE)).catch((error) => {
    if (error instanceof CallError) handleUncaught(error);
    else if (!isHostMissing(error)) console.warn(`velt: the host does not answer as it should: ${error}`);
  });
}
