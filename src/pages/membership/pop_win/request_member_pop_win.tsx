import { hibridge } from "#core/channels/channels.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Actor } from "#core/user/user.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { memberApi } from "../services/api.ts";
import { membershipStore } from "../services/membership_store.ts";
import type { MemberPopWinModelData } from "../services/models/member_pop_win.ts";
import { MembershipAutoSubscriptionCard } from "./membership_auto_subscription_card.tsx";
import { MembershipRightsCard } from "./membership_rights_card.tsx";
import { MembershipSubscriptionCard } from "./membership_subscription_card.tsx";
import type { PopWinEnd, PopWinPlace } from "./pop_win_sheet.tsx";

/** So long "you are a member already" can be read before its page goes, in milliseconds. */
const READING = 2000;

async function tellMember() {
  Toast.show("你已开通会员");
  await wait(READING);
}

/** Shows the card that the service asks for, and what follows on it. */
async function show(context: PageContext, model: MemberPopWinModelData, place: PopWinPlace): Promise<void> {
  const { popWinType, popWinOpenMemberText = "", popWinImg = "" } = model;
  const card = {
    1: <MembershipAutoSubscriptionCard model={model} place={place} />,
    2: <MembershipSubscriptionCard openText={popWinOpenMemberText} imageUrl={popWinImg} place={place} />,
  }[popWinType ?? 0];
  if (!card) return;
  const end = await Modal.bottomSheet<PopWinEnd | MemberPopWinModelData>(() => card, context, {
    label: "开通会员",
    withSafeArea: false,
    closeOnTapBackdrop: !place.inReader,
  });
  if (typeof end === "object") return show(context, end, { ...place, bookId: "0", chapterId: "0" });
  // By the phone's own button: the app has not closed the page, and who has bought the membership elsewhere goes on reading.
  const hasGoneBack = !end && place.inReader && context.isOpen && !membershipStore.isMember;
  if (end === "left" || hasGoneBack) hibridge.sendEvent("closeMemberShipDialog");
  if (end === "already") await tellMember();
  if (end === "bought" && popWinType === 1)
    await Modal.dialog(() => <MembershipRightsCard {...place} />, context, {
      label: "会员权益",
      useRootNavigator: false,
      closeButtonOffset: 10,
    });
}

interface PopWinOptions {
  bookId?: string;
  chapterId?: string;
  closeOnTapBackdrop?: boolean;
  /** The reader has logged in while somebody else was asked about: they may be a member. */
  isNewReader?: boolean;
}

/** Offers the membership as the service wants it offered. Ends when nothing of that is left. */
export async function requestMemberPopWin(context: PageContext, options: PopWinOptions = {}): Promise<void> {
  const { bookId = "0", chapterId = "0", closeOnTapBackdrop = true, isNewReader = false } = options;
  try {
    const asker = new Actor();
    const { data } = await memberApi.getMemberPopWin({ bookId, chapterId });
    if (!asker.isPresent) return await requestMemberPopWin(context, { ...options, isNewReader: true });
    if (isNewReader && data.isMember) return await tellMember();
    await show(context, data, { bookId, chapterId, inReader: !closeOnTapBackdrop });
  } catch (error) {
    ZqLogger.error(`the membership is not offered: ${error}`);
  }
}
