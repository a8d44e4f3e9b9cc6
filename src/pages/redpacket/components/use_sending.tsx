/*
 * Carries a filled-in form from the tap to the payment sheet and acts on how that sheet ends. The
 * payer is settled first, then the service is asked for a uuid and for its permission, and only
 * then does the sheet open with both the form's values and the uuid. Each step can end the run
 * early, with a toast where the reader has something to correct or to learn. An error thrown on
 * the way goes to defaultOnError.
 */
import type { Balances } from "#components/balances/balances.ts";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { whoPays } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type NewRedpacket } from "../services/api.ts";
import { Kind } from "../services/kinds.ts";
import { RedpacketSendDialog } from "./redpacket_send_dialog.tsx";

const NOT_HERE = "当前作品不支持发该红包";

/** What the service has to say before it takes a red packet for a book: its uuid, or why there is none. */
async function askFor({ bookId, ruleType }: Omit<NewRedpacket, "uuid">) {
  // Neither request needs the other's answer, so they run side by side. If one fails, the whole
  // call rejects, and no refusal is returned for it.
  const [{ data: token }, { data: allowed }] = await Promise.all([
    api.getRedpacketUUID(bookId),
    api.getRedpacketAlowInfo(bookId),
  ]);
  if (!token.uuid) return { refusal: "出错了，请稍后重试" };
  if (allowed.hongBaoEnable === 0) return { refusal: NOT_HERE };
  // The second switch matters to one kind only: with monthTicketEnable at 0, a packet of another
  // kind still gets its uuid.
  if (ruleType === Kind.monthTicket && allowed.monthTicketEnable === 0) return { refusal: NOT_HERE };
  return token;
}

/** The way from a filled-in form to a red packet that is paid for. The page closes with true. */
export function useSending(onRecharge: () => void) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const send = async (packet: Omit<NewRedpacket, "uuid">, balances: Balances) => {
    const payer = await Loading.during(context, whoPays({ fromPurchase: false }));
    if (!payer) return;
    if (!packet.bookId) return Toast.show("请选择作品");
    const answer = await Loading.during(context, askFor(packet));
    // The payer was settled before these requests, and the reader may have changed while they ran.
    // The sheet must not open for somebody else, nor should a refusal be shown to them.
    if (!payer.isPresent) return;
    if ("refusal" in answer) return Toast.show(answer.refusal);
    // The uuid is fixed before the sheet opens, so rendering the sheet again cannot give the same
    // packet a new one.
    const sheet = () => <RedpacketSendDialog packet={{ ...packet, uuid: answer.uuid }} balances={balances} />;
    const end = await Modal.bottomSheet<"sent" | "recharge">(sheet, context, { label: "发红包" });
    if (end === "sent") return context.close(true);
    if (end !== "recharge") return;
    // Called before the navigation, so that the page already knows about the trip when it becomes
    // visible again.
    onRecharge();
    void Application.router.navigateTo(context, "/recharge");
  };
  return (...order: Parameters<typeof send>) => void taps.run(() => send(...order).catch(defaultOnError));
}
