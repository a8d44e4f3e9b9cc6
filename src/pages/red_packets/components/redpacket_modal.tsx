/*
 * Shows one red packet in a modal and lets the reader grab a share of it. The status in the packet
 * store picks the view: a closed packet to tap while it is open, else the reason why nothing can
 * be taken. Both views can close with true, the first after a successful grab and the second by
 * its button for the details.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { grab } from "../services/grab.ts";
import { kindOf, kinds, reportedKind } from "../services/kinds.ts";
import type { Redpacket } from "../services/models.ts";
import { RealStatus, statusOf } from "../services/packet_store.ts";
import css from "./redpacket_modal.module.css";
import { SenderLine } from "./sender_line.tsx";

/**
 * Has no entry for open, which gets its own view.
 */
const ENDS: Record<number, string> = {
  [RealStatus.grabbed]: "这个红包你已经抢过了哦~",
  [RealStatus.empty]: "手慢了，红包已抢完",
  [RealStatus.expired]: "红包超过24小时，已过期",
};

interface RedpacketModalProps {
  packet: Redpacket;
  /** The book that this page is about. It reports what happens here. */
  bookId?: string;
}

/**
 * A red packet, closed or empty: the reader takes a share, or learns why there is none. Closes with true for one who is to
 * see who got how much.
 */
export const RedpacketModal = observer(function RedpacketModal({ packet, bookId }: RedpacketModalProps) {
  const context = usePageContext();
  // Read inside an observer, so a status that changes in the store while the modal is up swaps the
  // view without closing it.
  const status = statusOf(packet);
  if (status === RealStatus.open) return <Closed packet={packet} bookId={bookId} />;
  // A status not yet known becomes -1, which has no text, and the modal then draws nothing.
  const end = ENDS[status ?? -1];
  if (!end) return null;
  return (
    <div className={css.end}>
      <SenderLine sender={packet.userInfo} />
      <p className={css.reason}>{end}</p>
      <button type="button" className={css.detail} onClick={() => context.close(true)}>
        查看领取详情
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </button>
    </div>
  );
});

const Closed = observer(function Closed({ packet, bookId }: RedpacketModalProps) {
  const context = usePageContext();
  // Runs one tap at a time, so a second tap can't start another grab while the first is under way;
  // isRunning also puts the opening style on the button for that long.
  const taps = useOneAtATime();
  // A rule type without a known kind borrows the picture and condition of the last in the list, so
  // there is always something to draw.
  const { picture, condition } = kindOf(packet.ruleType) ?? kinds.at(-1)!;
  const did = reportedKind(packet.ruleType);
  // Reports that the closed packet was shown, once for each book and kind, and only where the page
  // is about a book.
  useEffect(() => {
    if (bookId) BIReport.report("redpackets", "E", { uiName: "catch", pdid: bookId, did });
  }, [bookId, did]);
  useEffect(() => void Application.bookShelf.read(), []); // others grab too: the book must not wait for its shelf
  const tap = async () => {
    if (bookId) BIReport.report("redpackets", "A", { uiName: "catch", pdid: bookId, did });
    // When grab answers false the modal stays. If the packet's status has changed by then, the
    // parent shows the reason in place of this button.
    if (await grab(context, packet)) context.close(true);
  };
  return (
    <button
      type="button"
      className={`${css.closed} ${taps.isRunning ? css.opening : ""}`}
      aria-label="抢红包"
      onClick={() => void taps.run(tap)}
    >
      <ZqImage className={css.picture} src={picture} />
      <SenderLine sender={packet.userInfo} />
      <span className={css.seal}>
        <span>{condition}</span>
        抢红包
      </span>
    </button>
  );
});
