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
import { RealStatus, refreshStatus, setStatus, statusOf } from "./packet_store.ts";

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

/** Lets the red packet itself say what it is to the reader: they may have a share of which nobody has told. */
async function isTaken(packet: Redpacket) {
  await refreshStatus(packet).catch((error) => ZqLogger.debug(`a red packet stays as it was: ${error}`));
  return statusOf(packet) === RealStatus.grabbed;
}

/** Tells the reader, or shows them on the red packet, why there is no share. */
function refuse(packet: Redpacket, { grabStatus, grabMessage }: RedpacketGrabModel["data"]) {
  if (grabStatus === Grab.empty) setStatus(packet, RealStatus.empty);
  else if (grabStatus === Grab.expired) setStatus(packet, RealStatus.expired);
  else if (grabStatus === Grab.refused) {
    Toast.show(grabMessage || REFUSED);
    void isTaken(packet);
  } else if (grabStatus === Grab.needsCheck) Toast.show(REFUSED);
}

/** The reader stays until they know what they have: requests always end. */
async function waitFor<T>(context: PageContext, request: Promise<T>) {
  const { guards } = context.route;
  const stay = () => false;
  guards.add(stay);
  try {
    return await Loading.during(context, request);
  } finally {
    guards.delete(stay);
  }
}

/**
 * Takes a share for the reader, or tells them what stands in the way. Gives whether they have one. Whoever closes the red
 * packet meanwhile, such as while the app looks who they are, wants none, and nobody takes one for the next reader.
 */
export async function grab(context: PageContext, packet: Redpacket) {
  const reader = await whoPays({ fromPurchase: false });
  const isThere = () => !!reader?.isPresent && context.isOpen;
  if (!isThere() || !(await isAuth()) || !isThere()) return false;
  if (!(await Loading.during(context, collect(packet.bookId)))) {
    Toast.show("收藏失败，请稍后重试");
    return false;
  }
  let riskParam: RiskParam | null | undefined = null;
  while (riskParam !== undefined && isThere()) {
    const request = api.grabRedpacket(packet.bookId, packet.hongBaoId, riskParam);
    let data: RedpacketGrabModel["data"];
    try {
      ({ data } = await waitFor(context, request));
    } catch (error) {
      const isGrabbed = await isTaken(packet);
      if (!isGrabbed) defaultOnError(error);
      return isGrabbed && isThere();
    }
    if (data.grabStatus === Grab.done) return true;
    const isRisky = data.grabStatus === Grab.needsCheck && data.riskResult?.banId === SLIDER;
    if (!isRisky) refuse(packet, data);
    riskParam = isRisky ? await check(data) : undefined;
  }
  return false;
}
