/*
 * Shows a red packet above the list of shares taken from it, page by page. Both come from the same
 * request: the first page's answer also carries the packet, which fills the head of the list and
 * decides what stands at the bottom. The sender reads there about the refund of what is left, and
 * others get a button to send a packet for the same book.
 */
import { Avatar } from "#components/avatar/avatar.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { RedpacketDetailCenter } from "./components/redpacket_detail_center.tsx";
import { SendButton } from "./components/send_button.tsx";
import css from "./redpacket_detail.module.css";
import { api } from "./services/api.ts";
import type { Piece } from "./services/models.ts";

/** One red packet, and who has taken how much of it. */
export function RedpacketDetail({ hongBaoId }: { hongBaoId: string }) {
  const { frame, items, first } = useScrollerList(({ pageIndex }) => api.getUsedPieceList(hongBaoId, pageIndex), {
    // A piece without an id stands for itself, so two such pieces are told apart as objects and
    // not taken for one.
    idOf: (piece) => piece.pieceId ?? piece,
    isTimed: true,
  });
  // Undefined until the first page is there: the list then has no head, and the send button gets
  // no book.
  const packet = first?.hongBaoInfo;
  return (
    <Page title="红包详情">
      <div className={css.page}>
        <Scroller {...frame} lead={packet && <RedpacketDetailCenter packet={packet} />}>
          <LazyList items={items} itemSize={73}>
            {(piece, i) => <PieceRow key={i} piece={piece} />}
          </LazyList>
        </Scroller>
        <div className={css.bottom}>
          {packet?.isSelfSend === 1 ? (
            <p>未领取的红包，将于24小时后发起退款</p>
          ) : (
            <SendButton book={packet && { bookId: packet.bookId, bookName: packet.bookName }} width={ppx(343)} />
          )}
        </div>
      </div>
    </Page>
  );
}

const PieceRow = ({ piece: { userInfo, usedTimeStr, pieceAmount } }: { piece: Piece }) => (
  <div className={css.row}>
    <Avatar size={40} avatarUrl={userInfo.avatar} pendantUrl={userInfo.pendantUrl} />
    <div className={css.texts}>
      <p>{userInfo.nickName}</p>
      <small>{usedTimeStr}</small>
    </div>
    {pieceAmount}墨柚币
  </div>
);
