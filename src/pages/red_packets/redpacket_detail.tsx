/*
 * Shows one red packet with the list of those who took a share. Both come from the same paged
 * request: the pieces fill the list, and `hongBaoInfo` of the newest answer fills the part above
 * it and decides what stands at the bottom. The sender sees a note on refunds there, others a
 * button for sending one of their own for the same book.
 */
import { Avatar } from "#components/avatar/avatar.tsx";
import { ZqHeaderBackButton } from "#components/header/header.tsx";
import { Page } from "#components/page/page.tsx";
import {
  LazyList,
  Scroller,
  ScrollerHeader,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { RedpacketDetailCenter } from "./components/redpacket_detail_center.tsx";
import { SendButton } from "./components/send_button.tsx";
import css from "./redpacket_detail.module.css";
import { api } from "./services/api.ts";
import type { Piece } from "./services/models.ts";

/** From the top of the page down behind the red packet. */
const BAND = "linear-gradient(to right, var(--primaryLinear1))";

/** One red packet, and who has taken how much of it. */
export default function RedpacketDetail({ hongBaoId }: { hongBaoId: string }) {
  // Wraps the request to tell the reader of a failure, which still reaches the list.
  const load = async ({ pageIndex, signal }: ScrollerLoad) => {
    try {
      return await api.getUsedPieceList(hongBaoId, pageIndex);
    } catch (error) {
      // An aborted load is no longer wanted, so its failure stays silent.
      if (!signal.aborted) defaultOnError(error);
      // Must be thrown on: if it ended here, the load would resolve with undefined and look like a
      // success.
      throw error;
    }
  };
  // Pieces without an id are told apart by the object itself, and the rows have their index as
  // key.
  const { frame, items, newest } = useScrollerList(load, { idOf: (piece) => piece.pieceId ?? piece, isTimed: true });
  // Undefined until the first page has come. The centre is drawn without a packet meanwhile, and
  // the button at the bottom already shows but passes no book, so the reader would choose one
  // later on.
  const packet = newest?.hongBaoInfo;
  return (
    <Page
      title="红包详情"
      background={<div style={{ height: "100%", background: BAND }} />}
      leading={<ZqHeaderBackButton color="var(--color1)" />}
    >
      <div className={css.page}>
        <Scroller {...frame} header={<ScrollerHeader color={BAND} />} lead={<RedpacketDetailCenter packet={packet} />}>
          <LazyList items={items} itemSize={73}>
            {(piece, i) => <PieceRow key={i} piece={piece} />}
          </LazyList>
        </Scroller>
        <div className={css.bottom}>
          {packet?.isSelfSend ? (
            <p>未领取的红包，将于24小时后发起退款</p>
          ) : (
            <SendButton book={packet && { bookId: packet.bookId, bookName: packet.bookName }} width="100%" />
          )}
        </div>
      </div>
    </Page>
  );
}

/**
 * `userInfo` has to be there, as its fields are read unchecked. The time comes as finished text
 * and isn't formatted here.
 */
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
