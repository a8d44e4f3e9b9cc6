/*
 * Shows one red packet of the square as a card: book cover, book name, message, sender and time.
 * The card as a whole takes the tap that opens the red packet, through the handler from
 * useOpenPacket. The cover is a button of its own inside that card and leads to the book instead,
 * so its click must not reach the card.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { TapName } from "#components/link/tap_area.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { useNavigate } from "#core/use_navigate.ts";
import type { Redpacket } from "../services/models.ts";
import { PacketCard } from "./packet_card.tsx";
import css from "./redpacket_square_item.module.css";
import { SenderLine } from "./sender_line.tsx";
import { useOpenPacket } from "./use_open_packet.tsx";

/** A red packet with its book. */
export function RedpacketSquareItem({ packet }: { packet: Redpacket }) {
  const navigate = useNavigate();
  const { bookId, bookName, message, createTimeStr, userInfo } = packet;
  // Without a `bookId` the dialog gets none from here. `report` runs once per accepted tap, and
  // only while the red packet's status is still open.
  const open = useOpenPacket(packet, {
    report: () => BIReport.report("redpacketssquare", "A", { uiName: "catchredpackets" }),
  });
  return (
    <PacketCard packet={packet} keepsTag onTap={open}>
      {() => (
        <div className={css.content}>
          <button
            type="button"
            aria-label={`《${bookName}》`}
            onClick={(event) => {
              event.stopPropagation(); // the card opens the red packet
              navigate(`/book/${bookId}`);
            }}
          >
            <BookCover bookId={bookId} width={63} />
          </button>
          <div className={css.texts}>
            <TapName className={css.name}>{bookName}</TapName>
            <p className={css.message}>{message}</p>
            <SenderLine sender={userInfo}>
              <span className={css.time}>{createTimeStr}</span>
            </SenderLine>
          </div>
        </div>
      )}
    </PacketCard>
  );
}
