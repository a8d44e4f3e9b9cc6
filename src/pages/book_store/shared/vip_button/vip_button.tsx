import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import css from "./vip_button.module.css";

/** Leads to the membership from pages of books that members read for free. */
export function VipButton({ node }: { node: ReportableNode }) {
  const navigate = useNavigate();
  const open = () => {
    node.reportTap();
    navigate("/my/upgraded/membership");
  };
  return (
    <span className={css.shadow}>
      <Button mode="linear" size="lg" skin="primary" width={ppx(134)} onTap={open}>
        <span className={css.label}>
          <ZqImage src="resources/imgs/upgraded_membership_year_crown.png" width={ppx(18)} height={ppx(18)} />
          会员免费读
        </span>
      </Button>
    </span>
  );
}
