import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast, type ToastView } from "#core/modal/toast.tsx";
import { forgetWithReader } from "#core/user/reader.ts";
import { whoPays } from "#core/user/user.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import css from "./combo.module.css";
import { type Gift, purse } from "./purse.ts";
import type { Receiver } from "./receiver.ts";

/** After the last tap, in milliseconds; with its fading away it is there until the gift goes out. */
const SHOWN = 1500;
/** In half seconds: it stays as long as beans are tapped. */
const FOR_LONG = 7200;

interface ComboProps {
  gift: Gift;
  isFirst: boolean;
}

/** How many beans somebody gets in a row. Only the first of all fades in: the others would flicker under a tapping finger. */
const Combo = observer(({ gift: { count, receiver }, isFirst }: ComboProps) => (
  <div className={css.combo} data-at-once={!isFirst || undefined}>
    <ZqImage src="resources/imgs/role_redbean_toast.png" className={css.picture} />
    <span className={css.count}>x{count}</span>
    <span className={css.message}>{receiver.message(count)}</span>
  </div>
));

let shown: { gift: Gift; toast?: ToastView } | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const hide = () => shown?.toast?.dismiss();
forgetWithReader(hide);

function show(gift: Gift) {
  if (gift !== shown?.gift || shown.toast?.dismissed) {
    Toast.toastModal(<Combo gift={gift} isFirst={!shown} />, undefined, FOR_LONG);
    shown = { gift, toast: Toast.preToast };
  }
  clearTimeout(timer);
  timer = setTimeout(hide, SHOWN);
}

const questions = new OneAtATime();

/**
 * Whether the reader of a page has beans to give. A guest may log in, and then taps again. While that is being found out,
 * further taps are dropped, and so is this one when the page has closed. What gives many beans in a row asks this once, and
 * then takes each one from the purse.
 */
export async function canGive(page: PageContext) {
  let isKnown = purse.count > 0;
  if (!isKnown)
    await questions.run(async () => {
      const giver = await whoPays({ fromPurchase: false });
      if (!giver) return;
      await purse.load();
      if (!giver.isPresent || page.isGone) return;
      if (purse.failure) defaultOnError(purse.failure);
      else isKnown = true;
    });
  return isKnown;
}

/** Gives somebody one of the reader's red beans. Tells whether they get it. */
export async function giveRedBean(page: PageContext, receiver: Receiver, whenEmpty = () => Toast.show("暂无红豆")) {
  if (!(await canGive(page))) return false;
  const gift = purse.take(receiver);
  if (gift) show(gift);
  else whenEmpty();
  return !!gift;
}
