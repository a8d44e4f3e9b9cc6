/*
 * Lists the red packets of one book in a sheet, with a way to the square of all packets at the top
 * and a button for sending one at the bottom. One scroller state serves the whole sheet: its items
 * fill the list, its newest answer decides whether sending is refused, and its controller goes to
 * the send button and to the retry after a failure. Each page's packets pass through the shared
 * status store.
 */
import { EmptySlot } from "#components/scroller/empty.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api, type BookOfPacket } from "../services/api.ts";
import { keepStatuses } from "../services/packet_store.ts";
import css from "./reading_sheet_center.module.css";
import { ReadingSheetItem } from "./reading_sheet_item.tsx";
import { SendButton } from "./send_button.tsx";

/** Nobody can grab it any more. */
const isOver = (status: number | undefined) => status === 3 || status === 4;

export function ReadingSheetCenter(book: BookOfPacket) {
  const navigate = useNavigate();
  // newest holds an answer of the service itself, needed beside items because sendHongBaoEnable
  // belongs to the answer and not to a packet. Until there is one, no refusal is passed to the
  // send button.
  const { frame, items, newest } = useScrollerList(
    ({ pageIndex }) => api.getBookRedpacketList(book.bookId, pageIndex),
    {
      idOf: (packet) => packet.hongBaoId,
      isTimed: true,
      // Rows and the modal read a packet's status through statusOf in the same store, so each
      // page's statuses are handed over here.
      onPage: ({ items }) => keepStatuses(items),
    },
  );
  // Stands in for the list only when the scroller reports "failed"; an empty list in any other
  // state gets the notice below.
  const failed = ScrollerEmpty.normal("出错了，请稍后重试", {
    btnText: "点击重试",
    onBtnTap: () => void frame.controller.onEmptyLoad(),
  });
  const none = ScrollerEmpty.tail("", { tail: <JumpHelp /> });
  const openSquare = () => navigate("/redpacket/square");
  const data = new ReportableData({ eventType: "P", page: "redpackets", pageId: book.bookId });
  // Only the first packet is checked for being over. The notice above it is therefore right only
  // while packets that can still be grabbed come before those with status 3 or 4.
  return (
    <Reportable data={data} isVisibleReporter>
      <section className={css.sheet}>
        <header className={css.header}>
          <h2>红包</h2>
          <Reportable data={new ReportableData({ element: "redpacketssquare" })}>
            {(node) => (
              <button type="button" className={css.square} onClick={node.onTap(openSquare)}>
                红包广场
              </button>
            )}
          </Reportable>
        </header>
        <div className={css.list}>
          <Scroller {...frame} empty={(status) => (status === "failed" ? failed : <EmptySlot view={none} />)}>
            <LazyList items={items} itemSize={116}>
              {(packet, i) => (
                <div key={packet.hongBaoId}>
                  {i === 0 && isOver(packet.status) && <JumpHelp />}
                  <ReadingSheetItem packet={packet} bookId={book.bookId} />
                </div>
              )}
            </LazyList>
          </Scroller>
        </div>
        <SendButton
          book={book}
          controller={frame.controller}
          refusal={newest && !newest.sendHongBaoEnable ? "当前作品不支持发红包" : undefined}
          corner="rect"
          width="100%"
        />
      </section>
    </Reportable>
  );
}

/**
 * Used both for an empty list and above a list whose first packet is over, as in either case there
 * is nothing to grab.
 */
function JumpHelp() {
  const navigate = useNavigate();
  const open = () => navigate(HelpCenter.helpCenterContUrl(12382, 12383));
  return (
    <p className={css.none}>
      暂无可抢红包
      <button type="button" aria-label="红包说明" onClick={open}>
        <SvgIcon name="resources/icons/question_mark.svg" width={ppx(12)} />
      </button>
    </p>
  );
}
