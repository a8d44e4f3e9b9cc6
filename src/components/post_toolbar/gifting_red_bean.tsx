import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { Toast, type ToastView } from "#core/modal/toast.tsx";
import css from "./gifting_red_bean.module.css";
import { bookReceiver, type Receiver, userRedbean } from "./user_redbean.ts";

/** After the last tap, in milliseconds; with its fading away it is there until the gift goes out. */
const SHOWN = 1500;
/** In half seconds: it stays as long as beans are tapped. */
const FOR_LONG = 7200;

/** How many beans have been tapped in a row. */
const RedBeanCombo = observer(function RedBeanCombo() {
  const { count = 0, receiver } = userRedbean.combo ?? {};
  return (
    <div className={css.combo}>
      <ZqImage src="resources/imgs/role_redbean_toast.png" className={css.picture} />
      <span className={css.count}>x{count}</span>
      <span className={css.message}>{receiver?.message(count)}</span>
    </div>
  );
});

let toast: ToastView | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Gives somebody one of the reader's red beans, if there is one. */
export function giveRedBean(receiver: Receiver) {
  if (!userRedbean.give(receiver)) return false;
  if (!toast || toast.dismissed) {
    Toast.toastModal(<RedBeanCombo />, undefined, FOR_LONG);
    toast = Toast.preToast;
  }
  clearTimeout(timer);
  timer = setTimeout(() => toast?.dismiss(), SHOWN);
  return true;
}

/** Gives a book, or a character of it, a red bean. */
export function giftingRedBean(bookId: string | undefined, roleId?: string) {
  if (bookId && !giveRedBean(bookReceiver(bookId, roleId))) Toast.show("暂无红豆");
}
