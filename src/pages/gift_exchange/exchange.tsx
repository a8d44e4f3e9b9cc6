import { Application } from "#core/application.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { toastMessage } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { isRefused } from "#core/pay/former_payments.ts";
import { type Actor, whoPays } from "#core/user/user.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { BuyDialog } from "./components/buy_dialog.tsx";
import { ExchangeDialog } from "./components/exchange_dialog.tsx";
import { ExchangeLimitDialog } from "./components/exchange_limit_dialog.tsx";
import { api, type Exchange, ExchangeModel } from "./services/api.ts";

/** The service offers the gift for coins; its book cannot be read for free. */
const OFFERED = [-32007, -32008];
const LIMITED = -32012;

/** Nobody waits for it: the shelf tells the reader itself when it fails. */
function shelve({ booksInfo }: Exchange) {
  for (const { bookId } of booksInfo.items) void Application.bookShelf.addBookByBookId(bookId);
}

/** What became of a code. Without an answer that can be read it may be used up, and paid for. Nothing when another reader is there by then. */
async function send(payer: Actor, code: string, isBought: boolean) {
  if (!payer.isPresent) return;
  try {
    return { brought: (await api.exchange(code, isBought ? 1 : 0)).data };
  } catch (error) {
    if (!payer.isPresent) return;
    if (!isRefused(error)) return Toast.show("还没有收到兑换结果，请先查看兑换记录");
    const cause = error instanceof HttpError && error.cause;
    if (!(cause instanceof UnexpectCodeError)) return Toast.show("出错了，请稍后再试");
    const isOffer = OFFERED.includes(cause.code);
    if (!isOffer && cause.code !== LIMITED) return toastMessage(cause);
    const { data } = ExchangeModel.fromJson(cause.response.data);
    if (isOffer && !data.changeInfo?.price) return toastMessage(cause); // nobody buys at a price that they don't know
    return isOffer ? { offer: data } : { limited: data };
  }
}

/**
 * Exchanges a code for what it brings. Where the service offers that for coins the reader may buy it, after they have bought
 * coins if they like. Whoever logs in meanwhile has agreed to nothing, and pays nothing.
 */
export async function exchange(context: PageContext, code: string) {
  const payer = await whoPays({ fromPurchase: false });
  if (payer) await exchangeFor(payer, context, code);
}

async function exchangeFor(payer: Actor, context: PageContext, code: string, isBought = false): Promise<void> {
  const end = await send(payer, code, isBought);
  if (!end) return;
  const { brought, offer, limited } = end;
  if (offer) {
    const wants = await Modal.bottomSheet<boolean>(() => <BuyDialog code={code} offer={offer} />, context, {
      label: "兑换",
    });
    if (wants) return exchangeFor(payer, context, code, true);
  }
  if (limited?.booksInfo.items.length) {
    shelve(limited);
    void Modal.dialog(() => <ExchangeLimitDialog code={code} gift={limited} />, context, { label: "已在书架" });
  }
  if (brought) {
    if (brought.commandType !== 3) shelve(brought);
    void Modal.dialog(() => <ExchangeDialog code={code} gift={brought} />, context, { label: "成功兑换" });
  }
}
