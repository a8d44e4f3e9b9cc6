/*
 * Draws the fields of a new red packet: the book if it is still to be chosen, the sum, the number
 * of shares and the blessing, with the price including the fee below. The form keeps no state.
 * What it shows comes from `filled`, and each edit goes to `onChange` as a partial change, which
 * the page merges and hands back. Limits and the fee ratio come from `config`, so the tips and the
 * price are worked out anew on each render.
 */
import { Book } from "#components/book_item/book.ts";
import { ZqImage } from "#components/image/image.tsx";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { BookOfPacket } from "../services/api.ts";
import { nextBlessing } from "../services/blessings.ts";
import { amountTip, countTip, feeText, type Numbers, withAmount, withCount, withFee } from "../services/form.ts";
import { kindOf, kinds } from "../services/kinds.ts";
import type { RedpacketConfig } from "../services/models.ts";
import { NumberField } from "./number_field.tsx";
import css from "./send_form.module.css";

/**
 * What the page keeps for the form. An empty `bookId` with an empty `bookName` means that no book
 * has been chosen yet.
 */
export interface Filled extends BookOfPacket {
  /**
   * Sum and count start out absent, not zero: the price counts an absent sum as 0.
   */
  numbers: Numbers;
  message: string;
}

interface SendFormProps {
  config: RedpacketConfig;
  ruleType: number;
  /** The reader chooses one. */
  withBook: boolean;
  filled: Filled;
  /**
   * Gets only the fields that have changed, so the owner has to merge them into the old value and
   * not replace it. `numbers` comes whole, since withAmount and withCount start from the present
   * numbers.
   */
  onChange: (change: Partial<Filled>) => void;
}

/** The fields of a new red packet, and what it costs. */
export function SendForm({ config, ruleType, withBook, filled, onChange }: SendFormProps) {
  const context = usePageContext();
  const { numbers, message, bookName } = filled;
  // An unknown `ruleType` still gives a form: the title is empty and the picture is that of the
  // first kind. This needs `kinds` to have at least one entry.
  const { title = "", picture } = kindOf(ruleType) ?? { picture: kinds[0]!.picture };
  // Opens the search for books only and waits for what that page closes with.
  const pickBook = async () => {
    const found = await openToWrite(context, "/search?onlybook=true");
    // Whatever is not a Book, such as the result of leaving the search without a choice, gives two
    // empty strings. Id and name thus change together, and the row shows its prompt again.
    const { bookId = "", bookName = "" } = found instanceof Book ? found : {};
    onChange({ bookId, bookName });
  };
  return (
    <div className={css.form}>
      <span className={css.packet}>
        <ZqImage className={css.picture} src={picture} />
        <ZqImage className={css.open} src="resources/imgs/redpacket_btn.png" />
      </span>
      {withBook && (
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
        value={numbers.amount}
        onChange={(amount) => onChange({ numbers: withAmount(numbers, amount) })}
        tip={amountTip(numbers, config)}
      />
      <NumberField
        label="红包个数"
        hint="填写个数"
        unit="个"
        value={numbers.count}
        onChange={(count) => onChange({ numbers: withCount(numbers, count) })}
        tip={countTip(numbers, config)}
      />
      <button type="button" className={css.row} onClick={() => onChange({ message: nextBlessing(message) })}>
        {message}
        <span className={css.change}>换一换</span>
      </button>
      <p className={css.price}>
        <span>{withFee(numbers.amount ?? 0, config.platformFeeRatio)}</span>墨柚币
      </p>
      <p className={css.fee}>{feeText(title, config.platformFeeRatio)}</p>
    </div>
  );
}
