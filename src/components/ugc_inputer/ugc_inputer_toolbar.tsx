import type { ReactNode } from "react";
import { KeyboardPlaceholder } from "#core/keyboard/keyboard_placeholder.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

/** What stands between the text and the keyboard, and under the keyboard. */
export function UgcInputerToolbar({ checkboxes }: { checkboxes?: ReactNode }) {
  const inputer = useUgcInputer();
  return (
    <div className={css.toolbar}>
      {checkboxes && <div className={css.tools}>{checkboxes}</div>}
      <KeyboardPlaceholder onTap={() => inputer.focus()} />
    </div>
  );
}

interface UgcInputerCheckboxProps {
  label: string;
  value: boolean;
  onChanged: (value: boolean) => void;
}

export function UgcInputerCheckbox({ label, value, onChanged }: UgcInputerCheckboxProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: an input would take the focus, and with it the keyboard
    <button
      type="button"
      role="checkbox"
      aria-checked={value}
      className={css.checkbox}
      onClick={() => onChanged(!value)}
    >
      {label}
      <SvgIcon name={`resources/icons/check_${value ? "yes" : "no"}.svg`} width={ppx(16)} />
    </button>
  );
}
