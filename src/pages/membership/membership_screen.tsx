import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { EmptyWidget, Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { tellRefusalOn } from "#core/channels/tell_refusal.ts";
import { Loading } from "#core/modal/loading.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { BookStoreMembership } from "#pages/book_store/services/book_store_membership.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { keepFromLeaving } from "./components/keep_from_leaving.tsx";
import { MembershipBody } from "./components/membership_body.tsx";
import { RecordsLink } from "./components/records_link.tsx";
import { requestFallMemberCoupon } from "./reminders/reminders.tsx";
import { membershipStore } from "./services/membership_store.ts";
import { Offers } from "./services/offers.ts";

interface MembershipScreenProps {
  /** 1: the reader wants a year. */
  buyYear: number;
  /** From where they come, for reports. */
  origin: string;
}

/** The membership: what the reader has, what it brings, and what it costs. */
export default observer(function MembershipScreen({ buyYear, origin }: MembershipScreenProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const fade = useFade(0, 80); // without a title its header is there halfway
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }));
  const [detainment] = useState(() => ({ isOver: false }));
  const load = async () => {
    // What it costs is asked for beside what the reader is.
    const products = membershipStore.loadProducts().catch(tellRefusalOn(context));
    await membershipStore.load();
    if (!membershipStore.products && context.isInFront) void Loading.during(context, products, { timeOut: 10 });
    return true;
  };
  const { frame, record } = useRecord(load, { isTimed: true });
  /** What they were at the last visit no longer counts. */
  const member = record ? membershipStore.member : undefined;
  /** What they have chosen stays as long as this page, also over a log-in. */
  const [offers] = useState(() => new Offers(buyYear === 1));

  // Whoever has looked at it finds the store's own membership tab open when they come back there.
  useEffect(BookStoreMembership.enableForceEnter, []);
  const isOld = member?.isOldMember;
  useEffect(() => {
    if (isOld) navigate("/my/membership", { replace: true });
  }, [isOld, context]);

  const canHaveCoupon = member?.isQualifyFallMemberCoupon;
  useEffect(() => {
    if (canHaveCoupon)
      void requestFallMemberCoupon(context, "member", { origin: "member" })
        .then((isOffered) => (isOffered ? membershipStore.readCoupons() : undefined))
        .catch((error) => ZqLogger.error(`no coupon: ${error}`));
  }, [canHaveCoupon, context]);

  const leave = async () => {
    const isOffered = member && !detainment.isOver; // nobody is kept on a page that has not loaded
    if (!isOffered || !(await keepFromLeaving(context))) context.close();
    detainment.isOver = true;
  };
  const data = new ReportableData({ eventType: "P", page: "newmembership", pageId: origin });
  return (
    <Reportable data={data} isVisibleReporter>
      <FadingPage fade={fade} trailing={isLoggedIn && <RecordsLink />} onBack={() => void leave()}>
        <Scroller {...frame} isEmpty={!member} empty={<EmptyWidget />} enablePullDown={false} enablePullUp={false}>
          <div>
            <div ref={fade.start} />
            {member && !isOld && <MembershipBody origin={origin} offers={offers} isLoggedIn={isLoggedIn} />}
          </div>
        </Scroller>
      </FadingPage>
    </Reportable>
  );
});
