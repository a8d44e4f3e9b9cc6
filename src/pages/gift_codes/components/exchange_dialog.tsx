/*
 * Tells the reader that a code worked, and leads them to what it brought. `commandType` decides
 * nearly everything: kind 3 lists benefits and leads to the reader's own page, while other kinds
 * show books and lead to the book or the shelf. `go`, the button's text and the body all branch on
 * the same two conditions, so a new kind has to be fitted into each of them.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { Countdown } from "#components/countdown/countdown.tsx";
import { remainify } from "#components/countdown/remainify.ts";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { namesOf } from "../names.ts";
import type { Exchange } from "../services/api.ts";
import css from "./gift_dialogs.module.css";

/**
 * The keys are the `type` of a benefit, not the `commandType` of a gift, though both use small
 * numbers.
 */
const PICTURES: Record<number, string> = { 1: "coupon", 2: "coin", 3: "redbean" };
const FOR_GOOD = 1;
const NO_BOOKS = 3;

/** What a code has brought, and the way there. */
export function ExchangeDialog({ code, gift }: { code: string; gift: Exchange }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { commandType, successMsg, booksInfo } = gift;
  const { items, desc } = booksInfo;
  // Kind 3 counts as having no books even if `items` is filled. Another kind with an empty list
  // gets neither block, only `desc` and a button that closes.
  const hasBooks = commandType !== NO_BOOKS && items.length > 0;
  const go = () => {
    context.close();
    // One book opens itself, several open the shelf. An empty list also yields the shelf here, but
    // `hasBooks` is false then, so `url` stays undefined and the tap only closes the dialog.
    const book = items.length === 1 ? `/book/${items[0]!.bookId}/0` : "/bookshelf";
    const url = commandType === NO_BOOKS ? "/my" : hasBooks ? book : undefined;
    if (url) navigate(url);
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "exchange", pageId: code })} isVisibleReporter>
      <div className={css.dialog}>
        <h2>成功兑换</h2>
        {commandType === NO_BOOKS && <Benefits gift={gift} />}
        {hasBooks && <Books gift={gift} />}
        <p className={css.note}>{commandType === NO_BOOKS ? successMsg : desc}</p>
        <ReportableButton
          data={new ReportableData({ element: "read" })}
          mode="linear"
          skin="primary"
          text={commandType === NO_BOOKS ? "去查看" : hasBooks ? "免费阅读" : "知道了"}
          onTap={go}
        />
      </div>
    </Reportable>
  );
}

const Benefits = ({ gift: { marketInfo } }: { gift: Exchange }) =>
  marketInfo.map(({ type, desc }, i) => {
    // A missing type becomes 0, which has no picture. Such a benefit, like one of an unlisted
    // type, is left out together with its text.
    const picture = PICTURES[type ?? 0];
    if (!picture) return null;
    return (
      <p key={i} className={css.benefit}>
        <ZqImage src={`resources/imgs/gift_type_${picture}.png`} width={ppx(24)} height={ppx(24)} />
        {desc}
      </p>
    );
  });

function Books({ gift: { commandType, booksInfo } }: { gift: Exchange }) {
  // Kind 1 is marked as free for good and its duration is ignored. For other kinds the duration is
  // multiplied by 1000 for the countdown, so 90 becomes 90000; at 0 or below no countdown is
  // drawn.
  const { items, remainDuration } = booksInfo;
  return (
    <>
      {BookCover.multiple({ bookIds: items.map(({ bookId }) => bookId), width: 75 })}
      <p className={items.length > 1 ? css.names : css.name}>{namesOf(items.map(({ bookName }) => bookName))}</p>
      {commandType === FOR_GOOD && <p>永久免费</p>}
      {commandType !== FOR_GOOD && remainDuration > 0 && (
        <Countdown duration={remainDuration * 1000} builder={(left) => <p>畅读还剩 {remainify(left).remainStr}</p>} />
      )}
    </>
  );
}
