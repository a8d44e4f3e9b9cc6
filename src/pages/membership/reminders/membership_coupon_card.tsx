import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./reminders.module.css";

interface MembershipCouponCardProps {
  imageUrl: string;
  /** The page that shows it, for reports. */
  place: string;
}

/** Shows a lapsed member their coupon. Closes with true when they use it. */
export function MembershipCouponCard({ imageUrl, place }: MembershipCouponCardProps) {
  const { close } = usePageContext();
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "coupons", pageId: place })} isVisibleReporter>
      <Reportable data={new ReportableData({ page: "coupons", pageId: place, element: "receive" })}>
        {(node) => {
          const use = node.onTap(() => close(true));
          return (
            <div className={css.coupon}>
              <button type="button" aria-label="使用优惠券" onClick={use}>
                <ZqImage src={imageUrl} width={ppx(280)} height={ppx(308)} />
              </button>
              <Button mode="linear" skin="primary" text="立即使用" onTap={use} />
            </div>
          );
        }}
      </Reportable>
    </Reportable>
  );
}
