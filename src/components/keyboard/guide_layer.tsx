import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./guide_layer.module.css";

interface GuideLayerProps {
  /** Above the name. */
  tip?: string;
  name: string;
  desc: string;
  /** Absent: no button. */
  buttonText?: string;
  onTap?: () => void;
  /** With it the layer can be closed. */
  onClose?: () => void;
}

const BENEFIT = new ReportableData({ page: "edit", element: "learnbenefit" });

/** Covers a keyboard's grid and tells why it can't be used. */
export function GuideLayer({ tip = "会员专属", name, desc, buttonText, onTap, onClose }: GuideLayerProps) {
  return (
    <div className={css.layer}>
      <ZqImage className={css.picture} src="resources/imgs/upgraded_membership_normal_bird.png" fit="contain" />
      <p className={css.tip}>{tip}</p>
      <h3 className={css.name}>{name}</h3>
      <p className={css.desc}>{desc}</p>
      {buttonText !== undefined && (
        <Reportable data={BENEFIT} isVisibleReporter>
          {(node) => <Button mode="linear" size="sm" skin="primary" text={buttonText} onTap={node.onTap(onTap)} />}
        </Reportable>
      )}
      {onClose && (
        <button type="button" className={css.close} aria-label="关闭" onClick={onClose}>
          <SvgIcon name="resources/icons/close.svg" width={ppx(16)} />
        </button>
      )}
    </div>
  );
}

/** On the corner of what only members can use. Without a text of its own it leaves more of a small picture to see. */
export const MemberTip = ({ text = "" }) => (
  <span className={`${css.memberTip} ${text ? "" : css.small}`}>{text || "会员"}</span>
);
