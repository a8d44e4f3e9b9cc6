/*
 * Shows the reader's own red packets in two tabs, those they took from and those they sent. Both
 * tabs are built alike: useScrollerList loads page after page, a summary leads the list, and each
 * entry is a Row that opens the detail page. The totals in the summary come from the newest answer
 * of the service, not from adding up the loaded rows. The default export is wrapped in `own`.
 */
import type { ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { dateTimeText } from "#packages/kt_foundation/date_time.ts";
import css from "./my_redpacket.module.css";
import { api } from "./services/api.ts";
import { kindOf } from "./services/kinds.ts";
import { sentStateText } from "./services/packet_store.ts";

/**
 * `name` is what `tabName` is matched with. The scenes are named here before they are defined,
 * which works because function declarations are hoisted; as `const` arrows they would throw when
 * the module loads.
 */
const TABS = [
  { name: "grabList", title: "已领取", Scene: MyGrabList },
  { name: "sendList", title: "已发出", Scene: MySendList },
];

/** What the reader has taken from red packets, and those that they have sent. */
const MyRedpacket = ({ tabName }: { tabName: string }) => (
  <HeaderTabs tabs={TABS} name={tabName} width={224}>
    {({ Scene }) => <Scene />}
  </HeaderTabs>
);
export default own(MyRedpacket);

const END = <p className={css.end}>已显示全部</p>;

/**
 * One entry per share taken, so the amount in a row is that of the piece and not of the whole red
 * packet.
 */
function MyGrabList() {
  const { frame, items, newest } = useScrollerList(({ pageIndex }) => api.getObtainPiecesByUser(pageIndex), {
    // A piece without an id stands for itself as an object, so that two such pieces don't count as
    // the same one. For the same reason the rows below use their index as key.
    idOf: (piece) => piece.pieceId ?? piece,
    isOwn: true,
    isTimed: true,
  });
  // Until the first answer has come both numbers show as "-", which tells "not known yet" from a
  // real 0.
  const summary = <Summary coins={newest?.totalAmount}>共领取{newest?.total ?? "-"}个红包</Summary>;
  return (
    <Scroller {...frame} lead={summary} footer={END}>
      <LazyList items={items} itemSize={72}>
        {({ hongBaoId, bookName, userInfo, usedTime, ruleType, pieceAmount }, i) => (
          <Row
            key={i}
            id={hongBaoId}
            title={`${bookName}-来自${userInfo?.nickName ?? ""}`}
            ruleType={ruleType}
            time={usedTime}
          >
            {pieceAmount}墨柚币
          </Row>
        )}
      </LazyList>
    </Scroller>
  );
}

/**
 * Works as the list of taken pieces does, but each entry is a whole red packet: its full sum, its
 * state, and how many shares are gone, as in 3/10.
 */
function MySendList() {
  const { frame, items, newest } = useScrollerList(({ pageIndex }) => api.getRedpacketListByUser(pageIndex), {
    // Every entry has an id here, which therefore also serves as the row's key.
    idOf: (packet) => packet.hongBaoId,
    isOwn: true,
    isTimed: true,
  });
  const summary = <Summary coins={newest?.totalAmount}>共发出{newest?.total ?? "-"}个红包</Summary>;
  return (
    <Scroller {...frame} lead={summary} footer={END}>
      <LazyList items={items} itemSize={72}>
        {(packet) => (
          <Row
            key={packet.hongBaoId}
            id={packet.hongBaoId}
            title={packet.bookName}
            ruleType={packet.ruleType}
            time={packet.createTime}
          >
            {packet.totalAmount}墨柚币
            <small>
              {sentStateText(packet)} {packet.grabCount}/{packet.totalCount}个
            </small>
          </Row>
        )}
      </LazyList>
    </Scroller>
  );
}

/** Large sums are set smaller. */
const sizeOf = (coins: number) =>
  coins < 1e6 ? css.size40 : coins < 1e7 ? css.size37 : coins < 1e8 ? css.size33 : css.size29;

/**
 * Unknown coins show as "-" in the largest size, because sizeOf gets 0 for them. The size drops at
 * each limit itself: 999999 is still size40, 1000000 is size37, 10000000 is size33 and 100000000
 * is size29.
 */
const Summary = ({ coins, children }: { coins?: number; children: ReactNode }) => (
  <div className={css.summary}>
    <p>
      <span className={`${css.coins} ${sizeOf(coins ?? 0)}`}>{coins ?? "-"}</span>墨柚币
    </p>
    <p className={css.count}>{children}</p>
    <ZqImage className={css.packet} src="resources/imgs/redpacket_normal.png" />
  </div>
);

interface RowProps {
  /**
   * Of the red packet, not of the piece. Row encodes it for the path, so it has to come in raw.
   */
  id: string;
  title: string;
  /**
   * Without a kind that kindOf knows, the tag stays empty.
   */
  ruleType?: number;
  /**
   * In milliseconds, as `new Date` takes it. Only undefined leaves the line blank; 0 would be
   * shown as a date.
   */
  time?: number;
  children: ReactNode;
}

function Row({ id, title, ruleType, time, children }: RowProps) {
  const navigate = useNavigate();
  return (
    <button type="button" className={css.row} onClick={() => navigate(`/redpacket/${encodeURIComponent(id)}`)}>
      <span className={css.texts}>
        <span className={css.title}>
          <span>{title}</span>
          <small className={css.tag}>{kindOf(ruleType)?.label}</small>
        </span>
        <small>{time === undefined ? "" : dateTimeText(new Date(time))}</small>
      </span>
      <span className={css.amount}>{children}</span>
    </button>
  );
}
