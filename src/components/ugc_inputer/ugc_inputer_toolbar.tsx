import { observer } from "mobx-react-lite";
import { type MouseEvent, type ReactNode, useState } from "react";
import { KeyboardPlaceholder } from "#core/keyboard/keyboard_placeholder.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ToolbarSwitch } from "./toolbar_switch.tsx";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

/** A keyboard of our own, which a button of the toolbar opens in the place of the phone's. */
export interface UgcInputerPicker {
  name: string;
  /** What the button is called. */
  label: string;
  panel: ReactNode;
  /** The panel works also before it is first opened. */
  isEager?: boolean;
}

interface UgcInputerToolbarProps {
  pickers?: readonly UgcInputerPicker[];
  actions?: ReactNode;
  checkboxes?: ReactNode;
}

/** Built when first opened, and kept from then on. */
const Panel = observer(function Panel({ picker: { name, panel, isEager } }: { picker: UgcInputerPicker }) {
  const isOpen = useUgcInputer().pickerName === name;
  const [wasOpen, setWasOpen] = useState(isEager);
  if (isOpen && !wasOpen) setWasOpen(true);
  return (
    <div className={css.panel} inert={!isOpen}>
      {wasOpen && panel}
    </div>
  );
});

/** The text keeps the focus, and so the caret and the phone's keyboard. */
export const leaveFocus = (event: MouseEvent) => event.preventDefault();

/** What stands between the text and the keyboard, and under the keyboard. */
export function UgcInputerToolbar({ pickers = [], actions, checkboxes }: UgcInputerToolbarProps) {
  const inputer = useUgcInputer();
  return (
    <div className={css.toolbar} role="toolbar" tabIndex={-1} onMouseDown={leaveFocus}>
      {(pickers.length > 0 || actions || checkboxes) && (
        <div className={css.tools}>
          {pickers.map(({ name, label }) => (
            <ToolbarSwitch key={name} name={name} label={label} />
          ))}
          {actions}
          <span className={css.space} />
          {checkboxes}
        </div>
      )}
      <div className={css.panels}>
        <KeyboardPlaceholder onTap={() => inputer.focus()} />
        {pickers.map((picker) => (
          <Panel key={picker.name} picker={picker} />
        ))}
      </div>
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
