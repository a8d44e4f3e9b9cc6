/*
 * Draws one row of the book's packet list and opens the packet on a tap. PacketCard works out
 * whether it is open and hands that to the row's content, so text and frame change together.
 */
import { BIReport } from "#core/bi_report/bi_report.ts";
import { kindOf, reportedKind } from "../services/kinds.ts";
import type { Redpacket } from "../services/models.ts";
import { PacketCard } from "./packet_card.tsx";
import css from "./reading_sheet_item.module.css";
import { SenderLine } from "./sender_line.tsx";
import { useOpenPacket } from "./use_open_packet.tsx";

/** A red packet of the book that the reader has open. */
export function ReadingSheetItem({ packet, bookId }: { packet: Redpacket; bookId: string }) {
  const { ruleType, createTimeStr, message, userInfo } = packet;
  const open = useOpenPacket(packet, {
    bookId,
    report: () =>
      BIReport.report("redpackets", "A", { uiName: "catchredpackets", pdid: bookId, did: reportedKind(ruleType) }),
  });
  // An open packet shows when it was made and its message; otherwise the kind takes the place of
  // the time and the message goes. An unknown kind leaves just "的红包".
  return (
    <PacketCard packet={packet} hasSpan onTap={open}>
      {(isOpen) => (
        <>
          <SenderLine sender={userInfo} isTapName>
            <span className={css.more}>{isOpen ? createTimeStr : `的${kindOf(ruleType)?.label ?? ""}红包`}</span>
          </SenderLine>
          {isOpen && message && <p className={css.message}>{message}</p>}
        </>
      )}
    </PacketCard>
  );
}
