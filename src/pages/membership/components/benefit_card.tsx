import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import type { MembershipBenefitItem } from "#core/cloud_config/models.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./benefit_card.module.css";

/** One benefit of the membership, in full. */
export function BenefitCard({ benefit }: { benefit: MembershipBenefitItem }) {
  const { title, subTitle, desc, imgUrl, btnText, btnLink, isYearMember } = benefit;
  const navigate = useNavigate();
  const open = async () => {
    if (btnLink.startsWith("/decorate") && !(await isLogin())) return;
    navigate(btnLink);
  };
  return (
    <div className={css.frame}>
      <SvgIcon
        name="resources/icons/membership_benefit_arrow.svg"
        width={ppx(16)}
        height={ppx(12)}
        color="var(--secondaryBgColor1)"
      />
      <div className={css.card}>
        <h2 className={isYearMember ? css.year : ""}>
          {title}
          {subTitle && `·${subTitle}`}
        </h2>
        <p>{desc}</p>
        {imgUrl && <ZqImage className={css.picture} src={imgUrl} fit="contain" />}
        {btnText && btnLink && <Button skin="primary" text={btnText} onTap={() => void open()} />}
      </div>
    </div>
  );
}
