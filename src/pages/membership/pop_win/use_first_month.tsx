import { useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { wordsOfRefusal } from "#core/channels/tell_refusal.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { defaultOnError, NO_NETWORK } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/payments.ts";
import type { Order } from "#core/pay/sale.ts";
import { useBought, useSale } from "#core/pay/use_sale.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoPays } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { membership, membershipStore } from "../services/membership_store.ts";
import css from "./pop_win_sheet.module.css";
import { useBoughtElsewhere } from "./use_bought_elsewhere.ts";
import { useNewReader } from "./use_new_reader.ts";

const MONTH = { id: "com.velumarnew.month.first.800zqb", path: "/member/month/recharge" } as const;
const CONTRACT = {
  id: "com.velumarnew.continue.month.first.600.1500zqb",
  path: "/member/contract/month/recharge",
} as const;
/** So soon after one tap another is a mistake, in milliseconds. */
const PAUSE = 2000;
const FAILED = "开通失败，请稍后重试";

/** The purchase of a first month, on the card that sells it: the card closes with what came of it. */
export function useFirstMonth(autoRenew: boolean) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const newReader = useNewReader(1, taps);
  const { text, isOff, sell } = useSale(membership);
  const isBoughtElsewhere = useBoughtElsewhere();
  const [last] = useState({ tap: 0 });

  // Before the reader taps: what they are now, to know later what they have bought, and what it costs.
  useEffect(() => {
    for (const load of [membershipStore.load(), membershipStore.loadProducts()])
      load.catch((error) => ZqLogger.error(`the membership's offer: ${error}`));
  }, []);
  useBought(membership, () => {
    if (!context.isInFront) return false;
    context.close("bought"); // the caller welcomes the new member
    return true;
  });

  const fail = () => {
    if (!context.isOnTop) return Toast.show(FAILED); // they are on another page by now
    void Modal.dialog(() => <MembershipFailed />, context, { closeButtonOffset: 10 });
  };

  const order = async (): Promise<Order | undefined> => {
    if (DioManager.isOffline) return void Toast.show(NO_NETWORK);
    const { id, path } = autoRenew ? CONTRACT : MONTH;
    const product = await Loading.during(context, membershipStore.findProduct(id)).catch(
      (error) => void wordsOfRefusal(error),
    );
    if (!product) return void fail();
    return { send: (signal) => hibridge.invoke(path, { productInfo: product.json }, signal), refuse: fail };
  };
  const open = async () => {
    const now = Date.now();
    if (taps.isRunning || isOff || last.tap + PAUSE > now) return Toast.show("正在处理，请稍后");
    last.tap = now;
    if (newReader.isNew()) return newReader.ask();
    await taps.run(async () => {
      if (await whoPays({ fromPurchase: false })) sell(order);
    });
    newReader.ask(); // who has logged in meanwhile could not be asked about
  };
  return {
    /** How a payment stands that is still open, in place of the price. */
    text,
    open: () => void open().catch(defaultOnError),
    /** What the reader has ticked stays, from the touch of the button on. */
    isChosen: taps.isRunning || payments.isChosen,
    /** The reader sees the card again. Its own purchase closes it itself. */
    comeBack: () => (isBoughtElsewhere.current ? context.close() : newReader.ask()),
  };
}

function MembershipFailed() {
  const context = usePageContext();
  const navigate = useNavigate();
  const goOn = () => {
    context.close();
    navigate("/my/upgraded/membership");
  };
  return (
    <div className={css.failure}>
      <h2>开通失败</h2>
      <p>{FAILED}</p>
      <Button mode="linear" skin="primary" text="继续开通会员" onTap={goOn} />
    </div>
  );
}
