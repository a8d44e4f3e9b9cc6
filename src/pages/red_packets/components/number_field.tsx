import { type ChangeEvent, useRef } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { digitsOf, type Tip } from "../services/form.ts";
import css from "./number_field.module.css";

interface NumberFieldProps {
  label: string;
  hint: string;
  unit: string;
  /** 0: it is empty. */
  value?: number;
  onChange: (value: number) => void;
  /** Under the field: what it may hold. */
  tip: Tip;
}

/** Takes a positive whole number. */
export function NumberField({ label, hint, unit, value, onChange, tip }: NumberFieldProps) {
  const field = useRef<HTMLInputElement>(null);
  const shown = value ? String(value) : "";
  const change = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const digits = digitsOf(target.value, shown);
    const behindCaret = target.value.length - (target.selectionStart ?? 0);
    const caret = Math.max(0, digits.length - behindCaret);
    target.value = digits; // at once: a text that React takes back moves the caret to its end
    target.setSelectionRange(caret, caret);
    onChange(Number(digits));
  };
  return (
    <label className={`${css.row} ${tip.isError ? css.wrong : ""}`}>
      {label}
      <ExtendedFocusNode field={field}>
        <input
          ref={field}
          inputMode="numeric"
          enterKeyHint="done"
          placeholder={`${hint}\u00a0`}
          value={shown}
          onChange={change}
        />
      </ExtendedFocusNode>
      <span className={css.unit}>{unit}</span>
      <span className={css.tip}>{tip.text}</span>
    </label>
  );
}
