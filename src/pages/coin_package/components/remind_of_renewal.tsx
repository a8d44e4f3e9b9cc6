/*
 * Explains when renewal can be switched on and, if the reader wishes, puts a reminder into the
 * phone's calendar. The calendar is asked first whether the entry exists, because the answer
 * decides which buttons the dialog has. An entry is added only after the dialog has closed with
 * true.
 */
import { Button } from "#components/button/button.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import type { StatusInfo } from "../services/api.ts";
import { datesOf } from "../services/dates.ts";
import css from "./dialogs.module.css";

const PAGE = "startautorenew";
/** Leads from the phone's calendar to the package. */
const LINK = "zqreader://my/newmembership";

/** Says when a contract can be signed, and has the phone's calendar remind of it. */
export async function remindOfRenewal(context: PageContext, status: StatusInfo) {
  BIReport.report("benefitpackage", "A", { uiName: PAGE });
  // The server's message serves as the entry's location. Title and location go unchanged into both
  // the search and the new entry, so that a later search can find it.
  const { calendarTitle: title, calendarMessage: location, memberEndTime } = status;
  const dates = datesOf(memberEndTime);
  // Without a readable end time there is neither a date to show nor a span to search, so it stops
  // before the calendar is touched.
  if (!dates) return Toast.show("网络异常");
  const { appChannel } = nativeBridge;
  let isThere: boolean;
  try {
    // Any failure of this question is logged and told as a missing permission, and no dialog
    // opens.
    isThere = await appChannel.ask("calendar.exist", flag.required, { location, title, ...dates.search });
  } catch (error) {
    ZqLogger.error(`no calendar: ${error}`);
    return Toast.show("需要先开通日历权限哦");
  }
  const dialog = Modal.dialog<boolean>(() => <Explanation opening={dates.opening} isThere={isThere} />, context, {
    label: "如何开启自动续费",
    closeable: false,
  });
  BIReport.report(PAGE, "P", { eventId: `zq_P_${PAGE}` });
  // The button 我知道了 closes without a value and ends here. When the entry exists it is the sole
  // button, so no second entry is added.
  if (!(await dialog)) return;
  // The time is eleven o'clock on the day after the end: an end on 31 January at 23:00 gives 1
  // February at 11:00. A refusal is handled here and doesn't reach the caller.
  await appChannel.invoke("calendar.add", { title, location, url: LINK, time: dates.remind }).then(
    () => Toast.show("添加日历提醒成功"),
    (error) => tellRefusal(error),
  );
}

/** Closes with true when the reader wants to be reminded. */
function Explanation({ opening, isThere }: { opening: string; isThere: boolean }) {
  const { close } = usePageContext();
  // Makes a tap handler: the outer call fixes the reported name and the result, the inner one runs
  // at the tap.
  const end = (uiName: string, result?: boolean) => () => {
    BIReport.report(PAGE, "A", { uiName });
    close(result);
  };
  return (
    <div className={css.card}>
      <h2>如何开启自动续费</h2>
      <div className={css.lines}>
        <p>自动续费只能在下次购买时开启</p>
        <p>开放购买日期：{opening}</p>
        <p>未及时续费，福利期中断，返币等级清零</p>
      </div>
      <div className={css.choice}>
        <Button {...(isThere && { mode: "linear", skin: "primary" })} text="我知道了" onTap={end("sure")} />
        {!isThere && <Button mode="linear" skin="primary" text="到期提醒" onTap={end("remindrenew", true)} />}
      </div>
    </div>
  );
}
