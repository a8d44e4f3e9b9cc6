/*
 * Lists the red packets of all books, with a way to the reader's own at the top and a button for
 * sending one at the bottom. Each loaded page also puts its statuses into the packet store, which
 * the rows consult when tapped. The list's controller goes to SendButton, so that the list is
 * loaded anew after a red packet has been sent.
 */
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { RedpacketSquareItem } from "./components/redpacket_square_item.tsx";
import { SendButton } from "./components/send_button.tsx";
import css from "./redpacket_square.module.css";
import { api } from "./services/api.ts";
import { keepStatuses } from "./services/packet_store.ts";

/**
 * RedpacketSquareItem writes the same name out for its tap reports, so a change here has to be
 * made there too.
 */
const PAGE = "redpacketssquare";

/** The red packets of all books. */
export default function RedpacketSquare() {
  const navigate = useNavigate();
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getSquareList(pageIndex), {
    idOf: (packet) => packet.hongBaoId,
    isTimed: true,
    // Runs for the newly loaded page, so what is stored grows with the list.
    onPage: ({ items }) => keepStatuses(items),
  });
  // Goes on only if whoActs yields somebody; otherwise the reader stays on the square.
  const openOwn = async () => (await whoActs()) && navigate("/redpacket/my");
  const own = (
    <button type="button" className={css.own} onClick={() => void openOwn()}>
      我的红包
    </button>
  );
  return (
    <Page title="红包广场" trailing={own}>
      <Reportable data={new ReportableData({ eventType: "P", page: PAGE })} isVisibleReporter>
        <div className={css.page}>
          <Scroller {...frame} empty={ScrollerEmpty.normal("暂无可抢红包")}>
            <LazyList items={items} itemSize={136}>
              {(packet) => <RedpacketSquareItem key={packet.hongBaoId} packet={packet} />}
            </LazyList>
          </Scroller>
          <div className={css.bottom}>
            <SendButton controller={frame.controller} element="sendredpackets" width="100%" />
          </div>
        </div>
      </Reportable>
    </Page>
  );
}
