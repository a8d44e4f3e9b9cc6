import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { model, text } from "#core/model/decode.ts";
import { isAuth, whoPays } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { api, type RiskParam } from "./api.ts";
import type { Redpacket, RedpacketGrabModel } from "./models.ts";
import { RealStatus, setStatus } from "./packet_store.ts";

const REFUSED = "对不起，您不满足抢红包条件";
const some = text.or("");

/** What the service says of a grab. */
const Grab = { refused: 0, done: 1, needsCheck: 2, empty: 3, expired: 4 };
/** The check in which the reader moves a slider. */
const SLIDER = 2;

class Ticket extends model({ ticket: some, randstr: some }) {}

/** Puts the book on the shelf: nobody takes a share of a red packet without it. */
async function collect(bookId: string) {
  try {
    return (await Application.bookShelf.addBookByBookId(bookId, "")).code >= 0;
  } catch (error) {
    ZqLogger.error(`a red packet's book is not on the shelf: ${error}`);
    return false;
  }
}

/** Lets the app make sure that nobody but the reader grabs. Nothing when they have closed that. */
async function check({ riskResult }: RedpacketGrabModel["data"]): Promise<RiskParam | undefined> {
  const { sessionKey = "", captchaAId = "", captchaURL = "" } = riskResult!;
  try {
    const found = await hibridge.ask("/redpacket/sliderVarify", Ticket, { captchaAId, captchaURL });
    const { ticket: captchaTicket, randstr: captchaRandStr } = found;
    return { bandId: SLIDER, sessionKey, phoneCode: "", captchaTicket, captchaRandStr };
  } catch (error) {
    ZqLogger.debug(`the slider was not moved: ${error}`);
  }
}

/** What a grab has come to, as far as the pop-up does something about it. */
type End = "grabbed" | "newReader" | undefined;

/** Tells the reader, or shows them on the red packet, why there is no share. */
function refuse(packet: Redpacket, { grabStatus, grabMessage }: RedpacketGrabModel["data"]) {
  if (grabStatus === Grab.empty) setStatus(packet, RealStatus.empty);
  else if (grabStatus === Grab.expired) setStatus(packet, RealStatus.expired);
  else if (grabStatus === Grab.refused) Toast.show(grabMessage || REFUSED);
  else if (grabStatus === Grab.needsCheck) Toast.show(REFUSED);
}

async function ask(context: PageContext, packet: Redpacket, riskParam: RiskParam | null): Promise<End> {
  const request = api.grabRedpacket(packet.bookId, packet.hongBaoId, riskParam);
  const answer = await Loading.during(context, request).catch(defaultOnError);
  if (!answer) return;
  const { grabStatus, riskResult } = answer.data;
  if (grabStatus === Grab.done) return "grabbed";
  if (grabStatus !== Grab.needsCheck || riskResult?.banId !== SLIDER) {
    refuse(packet, answer.data);
    return;
  }
  const ticket = await check(answer.data);
  return ticket && ask(context, packet, ticket);
}

/** Takes a share for the reader, or tells them what stands in the way. "newReader": they have only just logged in. */
export async function grab(context: PageContext, packet: Redpacket): Promise<End> {
  const reader = await whoPays();
  if (!reader) return "newReader";
  if (!(await isAuth()) || !reader.isPresent) return;
  if (await Loading.during(context, collect(packet.bookId)))
    return reader.isPresent ? ask(context, packet, null) : undefined;
  Toast.show("收藏失败，请稍后重试");
}
