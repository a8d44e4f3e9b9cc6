import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { HelpCenter } from "#core/help_center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type Coupon } from "../services/coupon_api.ts";
import css from "./coupon.module.css";
import { CouponItem } from "./coupon_item.tsx";

const TITLES: Record<string, [title: string, empty: string]> = {
  0: ["我的畅读券", "暂无畅读券"],
  1: ["使用记录", "暂无使用记录"],
  2: ["过期的券", "暂无过期的券"],
};

interface CouponScreenProps {
  type: string;
  /** The reader chooses a coupon for this book. */
  bookId?: string;
}

/** Coupons for reading: those that hold, and behind them those that are used or expired. */
function CouponScreen({ type, bookId }: CouponScreenProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const [chosen] = useState({ isChosen: false });
  const [title, none] = TITLES[type] ?? TITLES[0]!;
  const isValid = type === "0";
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getUserCoupon(bookId, pageIndex, type), {
    isOwn: true,
    isTimed: true,
    // One coupon can be used several times: each use has its time.
    idOf: ({ detailId, couponId, expiredTime }) => detailId && `${couponId} ${detailId} ${expiredTime}`,
  });
  const use = ({ couponId, detailId, actionUrl }: Coupon) => {
    if (bookId === undefined) return actionUrl && navigate(actionUrl);
    if (chosen.isChosen) return;
    chosen.isChosen = true;
    hibridge
      .invoke("/coupon/select", { couponId, detailId, bookId })
      .catch((error) => ZqLogger.error(`the coupon was not taken: ${error}`));
    context.close();
  };
  const links = isValid && <Links onOpen={navigate} />;
  const used = (
    <button type="button" className={css.used} onClick={() => navigate("/my/coupon/1")}>
      使用记录
    </button>
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "freeticket" })} isVisibleReporter>
      <Page title={title} trailing={isValid && used}>
        <Scroller {...frame} empty={ScrollerEmpty.tail(none, { tail: links })}>
          <LazyList items={items} itemSize={120}>
            {(coupon, i) => (
              <div key={i}>
                <CouponItem coupon={coupon} type={type} isForBook={bookId !== undefined} onUse={() => use(coupon)} />
                {i === items.length - 1 && links && <p className={css.end}>{links}</p>}
              </div>
            )}
          </LazyList>
        </Scroller>
      </Page>
    </Reportable>
  );
}
export default own(CouponScreen);

const Links = ({ onOpen }: { onOpen: (url: string) => void }) => (
  <span className={css.links}>
    <Reportable data={new ReportableData({ element: "docs" })}>
      {(node) => (
        <button
          type="button"
          onClick={node.onTap(() => onOpen(HelpCenter.helpCenterUrl({ iosCat: 11574, androidCat: 11487 })))}
        >
          规则说明
        </button>
      )}
    </Reportable>
    <button type="button" onClick={() => onOpen("/my/coupon/2")}>
      过期的券
    </button>
  </span>
);
