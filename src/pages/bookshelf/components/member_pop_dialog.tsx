import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { memberApi } from "#pages/membership/services/api.ts";
import { type Detainment, offerOf } from "#pages/membership/services/detain.ts";
import { DetainmentOnPop } from "#pages/membership/shared/detainment_on_pop.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import { SettingKey, SettingManager } from "../services/setting_manager.ts";
import { getBookShelfTopIds } from "../services/shown_books.ts";
import { UserManager } from "../services/user_manager.ts";

/** It shows no more often on a device, in milliseconds: 30 days. */
const PAUSE = 2_592_000_000;

/** Stays set once it was shown, came too soon or failed: until the module starts anew nobody is asked again. */
let isMemberPopRequested = false;

/** Offers the membership by the books at the top of the shelf that members read for free. Gives whether it does. */
export async function requestMemberPopDialog(context: PageContext, isSeen = () => true) {
  if (isMemberPopRequested) return false;
  isMemberPopRequested = true;
  const lastTime = Number(await SettingManager.getSettingSet(SettingKey.memberDialogTime, "0"));
  if (lastTime + PAUSE > Date.now()) return false;
  const isConcerned = UserManager.checkLogin(await ZqData.ktguid);
  const reader = presentReader();
  const offer = isConcerned ? await askForOffer() : undefined;
  if (offer === "failed") return false;
  isMemberPopRequested = !!offer && isSeen() && !hasLeft(reader); // the next one may be a member
  if (!offer || !isMemberPopRequested) return false;
  void SettingManager.setSetting(SettingKey.memberDialogTime, String(Date.now()));
  void showOffer(context, offer);
  return true;
}

async function askForOffer(): Promise<Detainment | "failed" | undefined> {
  try {
    const { data } = await memberApi.getpopWindowBooks(getBookShelfTopIds(), "switchShelfTab");
    return data.isShowPopWindow && data.bookList.length ? offerOf(data) : undefined; // it is about these books
  } catch (error) {
    ZqLogger.debug(`the shelf offers no membership: ${error}`);
    return "failed";
  }
}

async function showOffer(context: PageContext, { books, price }: Detainment) {
  const isTaken = await Modal.dialog<boolean>(
    () => <DetainmentOnPop books={books} price={price} origin="bookshelf" />,
    context,
    { label: "会员免费读", closeable: false },
  );
  if (isTaken) void Application.router.navigateTo(context, "/my/upgraded/membership");
}
