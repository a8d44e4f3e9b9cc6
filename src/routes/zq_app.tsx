import { autorun } from "mobx";
import { Guard } from "#components/exception/guard.tsx";
import { FailedPage } from "#components/page/failed_page.tsx";
import { Application } from "#core/application.ts";
import { MonitorNavigatorObserver } from "#core/http/monitor/monitor_navigator_observer.ts";
import { FAILED, Toast, ZqToast } from "#core/modal/toast.tsx";
import { DefaultReportableController } from "#core/reportable/default_controller.tsx";
import { PageStack } from "#packages/page_stack/page_stack.ts";
import { PageStackView } from "#packages/page_stack/page_stack_view.tsx";
import { device } from "#platform/device.ts";
import { Failures } from "#toolkit/fence.tsx";
import { Navigator } from "#toolkit/navigator.ts";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import { UnknownPage } from "./unknown_page.tsx";

const observers = () => [new MonitorNavigatorObserver()];

/** The navigator above all containers: dialogs on it belong to no page. Its bottom page holds the containers. */
export function createPageStack() {
  const root = new Navigator({}, observers());
  const stack = new PageStack(root, {
    routeBuilder: (url) => Application.router.matchRoute(url),
    unknownPage: (name) => ({ name, content: <UnknownPage /> }),
    observersBuilder: observers,
    closePage: (context, result) => Application.router.pop(context, result),
  });
  void root.push({ content: <PageStackView stack={stack} hasSwipeBack={!device.isAndroid} /> });
  autorun(() => {
    document.documentElement.style.background = stack.isSeeThrough ? "none" : "";
  });
  return stack;
}

const failures = { Page: FailedPage, tell: () => Toast.show(FAILED) };

/** What every page expects above it. */
export const ZqApp = ({ stack }: { stack: PageStack }) => (
  <Failures value={failures}>
    <DefaultReportableController>
      <ZqToast>
        <Guard>
          <NavigatorView navigator={stack.root} />
        </Guard>
      </ZqToast>
    </DefaultReportableController>
  </Failures>
);
