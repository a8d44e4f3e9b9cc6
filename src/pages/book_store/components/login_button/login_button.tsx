/*
 * Shows a log-in button when the service offers a welcome to this reader. Logging in, logging out
 * and coming into view all call `check`, which waits in one debouncer before it asks. The answer
 * sets `isShown`; a purchase hides the button at once and drops a question still on its way.
 */
import { useEffect, useState } from "react";
import { PurchasedEvent } from "#components/events/purchased_event.ts";
import { Application } from "#core/application.ts";
import { asset } from "#core/asset.ts";
import { Debouncer } from "#core/debounce/debounce.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { LoginWrapper } from "#core/user/login_wrapper.tsx";
import { isLogin } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { GetWelfareStatus } from "#pages/welfare/services/get_welfare_status.ts";
import { isWelcomeOffered } from "../../services/offers.ts";
import css from "./login_button.module.css";

/** The tab's own content comes first; in milliseconds. */
const CALM = 1000;
const data = new ReportableData({ element: "operationsicon", elementType: "1" });

/** Invites new readers to log in, from the corner of a store tab. */
export function LoginButton() {
  const [isShown, setShown] = useState(false);
  const latest = useLatest();
  // Made in the state's initializer, so one debouncer lasts through all renders. A new one for
  // each render couldn't hold together calls made before and after it.
  const [debouncer] = useState(() => new Debouncer(CALM));

  // A failed question changes nothing: the button stays shown or hidden as it was.
  const ask = () =>
    latest
      .load(isWelcomeOffered, setShown)
      .catch((error) => ZqLogger.debug(`the log-in button stays as it is: ${error}`));
  const check = () => debouncer.run(ask);
  useEffect(() => {
    const stop = Application.eventBus.on(PurchasedEvent, () => {
      latest.cancel(); // the question on its way was about the time before
      // The welfare status from before the purchase mustn't answer the next question.
      GetWelfareStatus.resetWelfareStatus();
      setShown(false);
    });
    return () => {
      debouncer.cancel();
      stop();
    };
  }, [debouncer, latest]);

  // The outer element is rendered even while the button is hidden: `isShown` starts as false, and
  // the wrapper needs a place to watch for the first check to happen.
  return (
    <LoginWrapper onLogin={check} onLogout={check}>
      <VisibilityWrapper onVisible={check}>
        <div className={css.place} data-login>
          {isShown && (
            <Reportable data={data} isVisibleReporter>
              {(node) => (
                <button type="button" className={css.button} aria-label="登录" onClick={node.onTap(() => isLogin())}>
                  <img src={asset("resources/imgs/login-free.png")} alt="" />
                </button>
              )}
            </Reportable>
          )}
        </div>
      </VisibilityWrapper>
    </LoginWrapper>
  );
}
