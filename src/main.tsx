import { createRoot } from "react-dom/client";
import "#core/theme/base.css";
import { ZqTheme } from "#core/theme/theme.ts";
import { provideUnits } from "#packages/kt_ui/pixels.ts";
import { stackExchange } from "#packages/page_stack/stack_exchange.ts";
import { askAhead } from "#pages/book_store/services/home.ts";
import { device } from "#platform/device.ts";
import { findHost } from "#platform/host_port.ts";
import { provideSafeArea } from "#platform/safe_area.ts";
import { preloadBookStore } from "#routes/book_store.tsx";
import { resumePayments } from "#routes/sales.ts";
import { startServices } from "#routes/start_services.tsx";
import { handleUncaught, watchUncaughtErrors } from "#routes/uncaught_errors.ts";
import { createPageStack, ZqApp } from "#routes/zq_app.tsx";

watchUncaughtErrors();
preloadBookStore(); // nearly every start shows it, and the host has yet to answer
const host = await findHost();
device.isAndroid = host?.platform === "android";
device.appVersion = host?.appVersion;
provideUnits();
provideSafeArea(host?.safeArea);
void ZqTheme.start(host?.theme);
const started = startServices();
// Without a host the address names the page, so that one can be looked at by itself.
const alone = `${location.hash.slice(1) || "/_main"}?addr=alone`;
const pages = host ? [host.pages ?? []].flat() : [alone]; // an app that starts ahead has none yet
if (pages.some((page) => page.startsWith("/_main"))) void askAhead();

const stack = createPageStack();
stackExchange.serve(stack); // before anything is waited for: the host may open another page meanwhile
stack.update(pages, host?.current ?? "");
// The host may still know of pages from before it had to load the module anew.
for (const { observer } of stack.containers.values()) observer.updateNativePanGestureState();
await started;
createRoot(document.getElementById("root")!, {
  onCaughtError: handleUncaught,
  onUncaughtError: handleUncaught,
}).render(<ZqApp stack={stack} />);
void resumePayments();
