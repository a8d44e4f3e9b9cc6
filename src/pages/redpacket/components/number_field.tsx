/*
 * Shows a labelled number input whose text belongs to the parent. Each change is cleaned by
 * `digitsOf` and handed up, and the caret is put back after the render that follows, because a
 * value set from code can move it.
 */
import { useLayoutEffect, useRef } from "react";
import { digitsOf, type Tip } from "../services/form.ts";
import css from "./number_field.module.css";

interface NumberFieldProps {
  label: string;
  hint: string;
  unit: string;
  value?: string;
  onChange: (value: string) => void;
  /** Under the field: what it may hold. */
  tip: Tip;
}

/** Takes a positive whole number. */
export function NumberField({ label, hint, unit, value = "", onChange, tip }: NumberFieldProps) {
  const field = useRef<HTMLInputElement>(null);
  // Where the caret goes after the next render; undefined when nothing was typed, so other renders
  // leave it alone.
  const caret = useRef<number>(undefined);
  // What was taken out of the text stood before the caret.
  useLayoutEffect(() => {
    if (caret.current !== undefined) field.current!.setSelectionRange(caret.current, caret.current);
    caret.current = undefined;
  });
  return (
    <label className={`${css.row} ${tip.isError ? css.wrong : ""}`}>
      {label}
      <input
        ref={field}
        inputMode="numeric"
        enterKeyHint="done"
        placeholder={hint}
        value={value}
        onChange={({ target }) => {
          const text = digitsOf(target.value);
          // Keeps the distance from the caret to the end. If "1a23" with the caret after "a"
          // becomes "123", that is 3 - (4 - 2) = 1, just after the "1".
          caret.current = Math.max(0, text.length - (target.value.length - (target.selectionStart ?? 0)));
          onChange(text);
        }}
      />
      <span className={css.unit}>{unit}</span>
      <span className={css.tip}>{tip.text}</span>
    </label>
  );
}
