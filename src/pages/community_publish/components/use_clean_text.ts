import { type ChangeEvent, type CompositionEvent, useState } from "react";

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * For a field that may not hold every sign: an input method finishes its words first, with its blanks and apostrophes,
 * and what is refused leaves the caret where it was.
 */
export function useCleanText(text: string, clean: (typed: string) => string, onChange?: (text: string) => void) {
  const [composing, setComposing] = useState<string>();
  const type = (field: Field, isComposing: boolean) => {
    const { value, selectionEnd } = field;
    const cleaned = clean(value);
    setComposing(isComposing ? value : undefined);
    if (!isComposing && cleaned !== value) {
      const caret = clean(value.slice(0, selectionEnd ?? value.length)).length;
      field.value = cleaned;
      field.setSelectionRange(caret, caret);
    }
    onChange?.(cleaned);
  };
  return {
    value: composing ?? text,
    onChange: ({ target, nativeEvent }: ChangeEvent<Field>) => type(target, (nativeEvent as InputEvent).isComposing),
    onCompositionEnd: ({ currentTarget }: CompositionEvent<Field>) => type(currentTarget, false),
  };
}
