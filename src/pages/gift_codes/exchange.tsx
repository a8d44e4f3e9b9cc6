import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { defaultOnError, toastMessage } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { isRefused } from "#core/pay/outcome.ts";
import { whoPays } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { myStore } from "#pages/my/services/my_store.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { buyGift } from "./buy_gift.ts";
import { BuyDialog } from "./components/buy_dialog.tsx";
import { ExchangeLimitDialog } from "./components/exchange_limit_dialog.tsx";
import { shelve, showGift, type Typed } from "./components/show_gift.tsx";
import { api, ExchangeModel } from "./services/api.ts";
import { giftForCoins } from "./services/gift_for_coins.ts";

/** The service offers the gift for coins; its book cannot be read for free. */
const OFFERED = [-32007, -32008];
const LIMITED = -32012;
/** So long an offer for coins holds, in milliseconds: the service takes the price that it has by then. */
const FRESH = 60_000;

/**
 * Exchanges a code for what it brings. Where the service offers that for coins the reader may buy it, after they have bought
 * coins if they like. Whoever logs in meanwhile has agreed to nothing, and pays nothing. `agreed`: the price that they have
 * taken already.
 */
export async function exchange(context: PageContext, code: string, agreed?: number) {
  const reader = await whoPays({ fromPurchase: false });
  if (!reader) return;
  const typed = { context, code };
  try {
    const { data } = await Loading.during(context, api.exchange(code));
    shelve(data);
    if (context.isGone)
      myStore.load().catch((error) => ZqLogger.error(`the reader's coins stay as they were: ${error}`));
    if (!showGift(typed, data)) Toast.show(giftForCoins.words!.there!);
  } catch (error) {
    if (reader.isPresent) await explain(typed, error, agreed);
  }
}

/** Tells why a code has brought nothing, or offers what it brings. Without an answer that can be read it may be used up. */
async function explain(typed: Typed, error: unknown, agreed?: number): Promise<void> {
  if (!isRefused(error)) return Toast.show("还没有收到兑换结果，请先查看兑换记录");
  const cause = error instanceof HttpError && error.cause;
  if (!(cause instanceof UnexpectCodeError)) return Toast.show("出错了，请稍后再试");
  const isOffer = OFFERED.includes(cause.code);
  if (!isOffer && cause.code !== LIMITED) return toastMessage(cause);
  const { data } = ExchangeModel.fromJson(cause.response.data);
  const { context, code } = typed;
  if (isOffer) {
    const price = data.changeInfo?.price;
    if (!price) return toastMessage(cause); // nobody buys at a price that they don't know
    if (price !== agreed) {
      if (agreed) Toast.show("价格有变化，请确认后再兑换");
      const offeredAt = Date.now();
      const sheet = () => <BuyDialog code={code} offer={data} />;
      if (!(await Modal.bottomSheet<boolean>(sheet, context, { label: "兑换" }))) return;
      if (Date.now() - offeredAt > FRESH) return exchange(context, code, price);
    }
    await Loading.during(
      context,
      buyGift(typed, price, (refusal) => void explain(typed, refusal).catch(defaultOnError)),
    );
  } else if (data.booksInfo.items.length) {
    shelve(data);
    void Modal.dialog(() => <ExchangeLimitDialog code={code} gift={data} />, context, { label: "已在书架" });
  }
}
