import { observer } from "mobx-react-lite";
import { useLayoutEffect, useRef } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

interface UgcInputerEditorProps {
  hintText: string;
  minLength: number;
  maxLength: number;
}

/** The field. It takes the focus as soon as it is there. */
export const UgcInputerEditor = observer(function UgcInputerEditor(props: UgcInputerEditorProps) {
  const { hintText, minLength, maxLength } = props;
  const inputer = useUgcInputer();
  const field = useRef<HTMLTextAreaElement>(null);
  useLayoutEffect(() => inputer.setLimits(minLength, maxLength), [inputer, minLength, maxLength]);
  useLayoutEffect(() => {
    inputer.field = field.current;
    inputer.focus();
  }, [inputer]);
  return (
    <ExtendedFocusNode field={field}>
      <textarea
        ref={field}
        className={css.editor}
        placeholder={hintText}
        value={inputer.text}
        onChange={(event) => inputer.setText(event.target.value)}
      />
    </ExtendedFocusNode>
  );
});
