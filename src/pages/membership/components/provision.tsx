import { HelpCenter } from "#core/help_center.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./provision.module.css";

interface ProvisionProps {
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
}

/** The terms: without them nothing is sold. */
export function Provision({ isAgreed, onChange }: ProvisionProps) {
  const navigate = useNavigate();
  const open = () => navigate(HelpCenter.helpCenterContUrl(12371, 12370));
  return (
    <div className={css.line}>
      <button type="button" aria-pressed={isAgreed} onClick={() => onChange(!isAgreed)}>
        <SvgIcon name={`resources/icons/membership_${isAgreed ? "yes" : "contract_no"}.svg`} width={ppx(14)} />
        成为会员即同意
      </button>
      <button type="button" className={css.terms} onClick={open}>
        《会员服务条款》
      </button>
    </div>
  );
}
