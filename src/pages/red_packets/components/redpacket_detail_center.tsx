/*
 * Draws the top of a packet's detail page, from the book's cover down to the counts of shares and
 * coins. It can be drawn before the packet has arrived: an empty summary then takes its place, so
 * the layout stands from the start.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { kindOf } from "../services/kinds.ts";
import { RedpacketSummary } from "../services/models.ts";
import css from "./redpacket_detail_center.module.css";
import { SenderLine } from "./sender_line.tsx";

/** Until the service has told. */
const UNKNOWN = RedpacketSummary.fromJson({ userInfo: {} });

/** The red packet's book, its sender, and what has become of it. */
export function RedpacketDetailCenter({ packet }: { packet?: RedpacketSummary }) {
  const navigate = useNavigate();
  const { bookId, bookName, userInfo, ruleType, message, grabAmount } = packet ?? UNKNOWN;
  const kind = kindOf(ruleType);
  // The cover can't be tapped without a book id, as its path would lead nowhere. The reader's own
  // share appears only above 0.
  return (
    <div className={css.top}>
      <div className={css.card}>
        <button
          type="button"
          className={css.cover}
          aria-label={`《${bookName}》`}
          disabled={!bookId}
          onClick={() => navigate(`/book/${bookId}`)}
        >
          <BookCover bookId={bookId} width={90} radius={8} />
        </button>
        <h2>{bookName}</h2>
        {(userInfo.nickName || kind) && (
          <SenderLine sender={userInfo}>
            <span className={css.kind}>的{kind?.label}红包</span>
          </SenderLine>
        )}
        {message && <p className={css.message}>“{message}”</p>}
        {grabAmount > 0 && (
          <div className={css.own}>
            <p>
              <span>{grabAmount}</span>墨柚币
            </p>
            <small>{kind?.done}</small>
          </div>
        )}
      </div>
      <p className={css.counts}>
        已领取{packet?.grabCount ?? "-"}/{packet?.totalCount ?? "-"}个，共{packet?.usedAmount ?? "-"}/
        {packet?.totalAmount ?? "-"}墨柚币
      </p>
    </div>
  );
}
