/*
 * Draws a titled text field whose value lives with the caller: `text` comes in, and each change
 * goes out through `onChange`. The counter is worked out from `text` on every render.
 */
import { type ChangeEvent, type Ref, useImperativeHandle, useRef } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import css from "./counted_field.module.css";

interface CountedFieldProps {
  title: string;
  hint: string;
  text: string;
  /** The counter says when there is more; nothing is cut. */
  maxLength: number;
  onChange: (text: string) => void;
  onFocus?: () => void;
  isOneLine?: boolean;
  /** It takes all the height that is left. */
  isTall?: boolean;
  ref?: Ref<{ focus(): void }>;
}

/** A field under its title and a counter. */
export function CountedField(props: CountedFieldProps) {
  // The counter uses `text.length`, which counts UTF-16 units, so many emoji count as 2. With a
  // `maxLength` of 20, a length of 20 looks normal and 21 is marked.
  const { title, hint, text, maxLength, onChange, onFocus, isOneLine, isTall, ref } = props;
  // The intersection type lets one ref fit both the input and the textarea.
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);
  // The caller's ref gets just `focus`, not the element. `preventScroll` keeps the browser from
  // moving the page when the field takes focus.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus({ preventScroll: true }) }), []);
  const shared = {
    ref: field,
    "aria-label": title,
    placeholder: hint,
    value: text,
    onFocus,
    onChange: (event: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => onChange(event.target.value),
  };
  return (
    <div className={`${css.part} ${isTall ? css.tall : ""}`}>
      <p className={css.head}>
        {title}
        <span>
          <span className={text.length > maxLength ? css.tooLong : undefined}>{text.length}</span>/{maxLength}
        </span>
      </p>
      <ExtendedFocusNode field={field}>
        {isOneLine ? <input className={css.field} {...shared} /> : <textarea className={css.field} {...shared} />}
      </ExtendedFocusNode>
    </div>
  );
}
