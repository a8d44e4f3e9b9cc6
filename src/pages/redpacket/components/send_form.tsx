/*
 * Lets the reader fill in a red packet and hands it to `useSending`. The two number fields are
 * kept as text; in each render the numbers, tips, price and the button's state are worked out from
 * them anew, so none of these can fall out of step. The book comes from the caller or from the
 * search page, and the greeting is kept as an index into the list.
 */
import { useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { amountTip, countTip, feeText, withFee } from "../services/form.ts";
import { kindOf, kinds } from "../services/kinds.ts";
import type { RedpacketConfig } from "../services/models.ts";
import { NumberField } from "./number_field.tsx";
import css from "./send_form.module.css";
import { useSending } from "./use_sending.tsx";

const BLESSINGS = [
  "请多多支持！",
  "给作者大大疯狂打call",
  "红包发得好，章节更新早",
  "红包发得勤，追更不会停",
  "有钱就是任性",
  "大小红包都是爱",
];

/**
 * Keeps an untouched field (undefined) apart from an emptied one, since `Number("")` is 0; the
 * tips are given that difference.
 */
const numberOf = (text: string | undefined) => (text === undefined ? undefined : Number(text));

/**
 * What the caller fixes for the form: the limits and fee, the kind, and perhaps the book.
 */
interface SendFormProps {
  config: RedpacketConfig;
  ruleType: number;
  /** Absent: the reader chooses one. */
  book?: { bookId: string; bookName: string };
  /** The reader goes to buy coins. */
  onRecharge: () => void;
}

export function SendForm({ config, ruleType, book, onRecharge }: SendFormProps) {
  const context = usePageContext();
  // `book` is read here on the first render only. A caller that changes it later has to mount the
  // form anew, or the old one is sent.
  const [{ bookId, bookName }, setBook] = useState(book ?? { bookId: "", bookName: "" });
  const [amountText, setAmountText] = useState<string>();
  const [countText, setCountText] = useState<string>();
  // The function form draws once, at the first render; a plain expression would draw a number in
  // each render for nothing. `Math.random()` stays below 1, so the index stays inside the list.
  const [blessing, setBlessing] = useState(() => Math.trunc(Math.random() * BLESSINGS.length));
  // Goes to the tips with its undefined fields, before the zeros of the next line hide them.
  const form = { amount: numberOf(amountText), count: numberOf(countText) };
  const { amount = 0, count = 0 } = form;
  const ofAmount = amountTip(form, config);
  const ofCount = countTip(form, config);
  // Used for the price shown, for the check of the button and for the packet itself, so the reader
  // confirms the sum that they saw.
  const amountWithFee = withFee(amount, config.platformFeeRatio);
  // An untouched field counts as 0 here, so the last two conditions keep the button disabled even
  // where its tip is no error.
  const canSend = !ofAmount.isError && !ofCount.isError && amountWithFee > 0 && count > 0;
  // A kind that is not found gets no title and the first kind's picture, so the form can still be
  // drawn.
  const { title = "", picture } = kindOf(ruleType) ?? { picture: kinds[0]!.picture };

  const pickBook = async () => {
    const found = await openToWrite(context, "/search?onlybook=true");
    // Coming back without a book gives two empty strings, which also drops a book chosen earlier,
    // and the row asks for one again.
    const { bookId = "", bookName = "" } = found instanceof Book ? found : {};
    setBook({ bookId, bookName });
  };
  // A hook, so it has to run in each render, whether or not the form is complete. It is given the
  // current values each time, with the sum both with and without the fee.
  const send = useSending(
    { ruleType, bookId, amountWithFee, totalAmount: amount, totalCount: count, message: BLESSINGS[blessing]! },
    config.walletInfo,
    onRecharge,
  );
  return (
    <div className={css.form}>
      <span className={css.packet}>
        <ZqImage className={css.picture} src={picture} />
        <ZqImage className={css.open} src="resources/imgs/redpacket_btn.png" />
      </span>
      {!book && (
        <button type="button" className={css.row} onClick={() => void pickBook()}>
          选择作品
          <span className={bookName ? css.book : css.noBook}>{bookName || "请选择"}</span>
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </button>
      )}
      <NumberField
        label="总金额"
        hint="填写金额"
        unit="墨柚币"
        value={amountText}
        onChange={setAmountText}
        tip={ofAmount}
      />
      <NumberField label="红包个数" hint="填写个数" unit="个" value={countText} onChange={setCountText} tip={ofCount} />
      <button type="button" className={css.row} onClick={() => setBlessing((blessing + 1) % BLESSINGS.length)}>
        {BLESSINGS[blessing]}
        <span className={css.change}>换一换</span>
      </button>
      <p className={css.price}>
        <span>{amountWithFee}</span>墨柚币
      </p>
      <p className={css.fee}>{feeText(title, config.platformFeeRatio)}</p>
      <div className={css.bottom}>
        <Button
          {...{ mode: "linear", size: "lg", skin: "primary", width: ppx(311), text: "发红包" }}
          disabled={!canSend}
          onTap={send}
        />
        <p>{config.sendTip}</p>
      </div>
    </div>
  );
}
