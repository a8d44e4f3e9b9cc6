import { HelpCenter } from "#core/help_center.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { OldBenefits } from "./old_benefit_cell.tsx";
import css from "./old_membership.module.css";

/** What the old card brings. Nobody can buy it any more. */
export function OldBuyCard({ isYear }: { isYear: boolean }) {
  const navigate = useNavigate();
  const explain = () => {
    const url = HelpCenter.helpCenterUrl({ iosCat: 11580, androidCat: 11493 });
    navigate(url);
  };
  return (
    <section className={`${css.benefits} ${isYear ? css.gold : ""}`}>
      <h2>zadod权益</h2>
      <button type="button" className={css.explain} onClick={explain}>
        <span>说明</span>
      </button>
      <OldBenefits />
      <OldBenefits ofYear />
    </section>
  );
}
