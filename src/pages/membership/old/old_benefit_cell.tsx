import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./old_membership.module.css";

interface OldBenefit {
  /** What it is about. */
  sign: string;
  label: string;
}

/** One benefit of the old card, in the colour of the text around it. */
const OldBenefitCell = ({ sign, label, imageHeight }: OldBenefit & { imageHeight: number }) => (
  <div className={css.cell}>
    <SvgIcon name="resources/icons/membership_old_book.svg" width={ppx(44)} height={ppx(imageHeight)} />
    <b>{sign}</b>
    {label}
  </div>
);

const NORMAL: readonly OldBenefit[] = [
  { sign: "完结", label: "免费阅读" },
  { sign: "连载", label: "75折订阅" },
  { sign: "出版", label: "免费阅读" },
  { sign: "标识", label: "尊贵标识" },
];
const YEARLY: readonly OldBenefit[] = [
  { sign: "月票", label: "一张/月" },
  { sign: "红豆", label: "100个/每月" },
  { sign: "昵称", label: "改一次/月" },
  { sign: "换肤", label: "专享皮肤" },
];

/** What the old card brings, or what a year of it brings besides. */
export const OldBenefits = ({ ofYear = false, imageHeight = 44 }) => (
  <div className={`${css.row} ${ofYear ? css.yearly : ""}`}>
    {ofYear && <span className={css.ribbon}>年卡额外享</span>}
    {(ofYear ? YEARLY : NORMAL).map((benefit) => (
      <OldBenefitCell key={benefit.sign} {...benefit} imageHeight={imageHeight} />
    ))}
  </div>
);
