import { useEffect, useRef, useState } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { cleanTopicName, TOPIC_LENGTH } from "../services/topic_name.ts";
import css from "./topic_select.module.css";

interface TopicSelectInputProps {
  text: string;
  hintText: string;
  /** The counter says when there is more; nothing is cut. */
  txtMaxLength?: number;
  allowPunctuation?: boolean;
  /** Takes the typing. */
  textOnChange?: (text: string) => void;
  /** Takes the place of typing. */
  onPressed?: () => void;
}

/** The name of a topic: typed, or asked for on another page. */
export function TopicSelectInput(props: TopicSelectInputProps) {
  const { text, hintText, txtMaxLength = TOPIC_LENGTH, allowPunctuation, textOnChange, onPressed } = props;
  const field = useRef<HTMLInputElement>(null);
  /** What an input method has not finished yet, with its spaces and apostrophes. */
  const [composing, setComposing] = useState<string>();
  useEffect(() => field.current?.focus({ preventScroll: true }), []);

  const type = (typed: string, isComposing: boolean) => {
    setComposing(isComposing ? typed : undefined);
    textOnChange?.(cleanTopicName(typed, allowPunctuation));
  };
  return (
    <div className={css.input}>
      <SvgIcon name="resources/icons/topicTag.svg" width={ppx(18)} height={ppx(14)} color="var(--primary1)" />
      {onPressed ? (
        <button type="button" className={text ? css.field : `${css.field} ${css.hint}`} onClick={onPressed}>
          {text || hintText}
        </button>
      ) : (
        <ExtendedFocusNode field={field}>
          <input
            ref={field}
            className={css.field}
            aria-label={hintText}
            placeholder={hintText}
            value={composing ?? text}
            onChange={({ target, nativeEvent }) => type(target.value, (nativeEvent as InputEvent).isComposing)}
            onCompositionEnd={({ currentTarget }) => type(currentTarget.value, false)}
          />
        </ExtendedFocusNode>
      )}
      <span className={css.counter}>
        <span className={text.length > txtMaxLength ? css.tooLong : undefined}>{text.length}</span>/{txtMaxLength}
      </span>
    </div>
  );
}
