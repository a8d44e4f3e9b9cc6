import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ZqImage } from "#components/image/image.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { dateText } from "#packages/kt_foundation/date_time.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { SuperMemberInfo } from "../services/models/membership_info.ts";
import { AmountSave } from "./amount_save.tsx";
import { DiscountExplain } from "./discount_explain.tsx";
import css from "./title_show.module.css";

function statusOf({ isMembership, expiredTime }: SuperMemberInfo, isLoggedIn?: boolean) {
  if (isLoggedIn === false) return "未登录";
  if (isMembership === 2) return "已过期";
  return isMembership && expiredTime ? `${dateText(new Date(expiredTime)).replaceAll("-", "/")}到期` : "";
}

/** The card's name, how long the reader has it, and what it saves. */
export function TitleShow({ member, isLoggedIn }: { member: SuperMemberInfo; isLoggedIn?: boolean }) {
  const context = usePageContext();
  const title = usePictureUrl(
    member.isYearMembership
      ? "/boss/1360_upgraded_membership_year_title_bg.png"
      : "/boss/6603_upgraded_membership_normal_title_bg.png",
  );
  const status = statusOf(member, isLoggedIn);
  const explain = () =>
    Modal.dialog(() => (member.showAmount ? <AmountSave /> : <DiscountExplain />), context, {
      label: "会员节省",
      closeable: true,
    });
  return (
    <div className={css.title}>
      <ZqImage className={css.picture} src={title} fit="contain" />
      <button type="button" className={css.saving} onClick={() => void explain()}>
        {status && <span>{status}</span>}
        {member.amount || "平均节省41.90元/月"}
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </button>
    </div>
  );
}
