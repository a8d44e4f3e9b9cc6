import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { whoPays } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type NewRedpacket } from "../services/api.ts";
import { withFee } from "../services/form.ts";
import { Kind } from "../services/kinds.ts";
import { findTry, sentRedpackets } from "../services/send_redpacket.ts";
import { RedpacketSendDialog } from "./redpacket_send_dialog.tsx";

const NOT_HERE = "当前作品不支持发该红包";

/** What the reader has filled in. */
type Filled = Omit<NewRedpacket, "uuid" | "amountWithFee">;

/** What the service has to say before it takes a red packet for a book, or why there is none. */
async function askFor(filled: Filled) {
  const { bookId, ruleType, totalAmount } = filled;
  const [{ data: token }, { data: allowed }, { data: config }] = await Promise.all([
    api.getRedpacketUUID(bookId),
    api.getRedpacketAlowInfo(bookId),
    api.getRedpacketProps(ruleType), // coins may have come or gone since the form has loaded
    sentRedpackets.load(),
  ]);
  const { uuid } = token;
  if (!uuid) return { refusal: "出错了，请稍后重试" };
  if (allowed.hongBaoEnable === 0) return { refusal: NOT_HERE };
  if (ruleType === Kind.monthTicket && allowed.monthTicketEnable === 0) return { refusal: NOT_HERE };
  const packet = { ...filled, amountWithFee: withFee(totalAmount, config.platformFeeRatio) };
  const known = await findTry(packet, uuid);
  return { packet: { ...packet, uuid: known.uuid }, place: known.place, balances: config.walletInfo };
}

/** The way from a filled-in form to a red packet that is paid for. The page closes with true. */
export function useSending() {
  const context = usePageContext();
  const navigate = useNavigate();
  const taps = useOneAtATime();
  const send = async (filled: Filled) => {
    const payer = await Loading.during(context, whoPays({ fromPurchase: false }));
    if (!payer) return;
    if (!filled.bookId) return Toast.show("请选择作品");
    const answer = await Loading.during(context, askFor(filled));
    if (!payer.isPresent) return;
    if (!answer.packet) return Toast.show(answer.refusal);
    const end = await Modal.bottomSheet<"sent" | "recharge">(() => <RedpacketSendDialog {...answer} />, context, {
      label: "发红包",
    });
    if (end === "sent") context.close(true);
    if (end === "recharge") navigate("/recharge");
  };
  return (filled: Filled) => void taps.run(() => send(filled).catch(defaultOnError));
}
