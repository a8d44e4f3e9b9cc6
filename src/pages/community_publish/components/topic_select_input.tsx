import { useEffect, useRef } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { cleanTopicName, TOPIC_LENGTH } from "../services/topic_name.ts";
import css from "./topic_select.module.css";
import { useCleanText } from "./use_clean_text.ts";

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
  const typing = useCleanText(text, (typed) => cleanTopicName(typed, allowPunctuation), textOnChange);
  useEffect(() => field.current?.focus({ preventScroll: true }), []);
  return (
    <div className={css.input}>
      <SvgIcon name="resources/icons/topicTag.svg" width={ppx(18)} height={ppx(14)} color="var(--primary1)" />
      {onPressed ? (
        <button type="button" className={text ? css.field : `${css.field} ${css.hint}`} onClick={onPressed}>
          {text || hintText}
        </button>
      ) : (
        <ExtendedFocusNode field={field}>
          <input ref={field} className={css.field} aria-label={hintText} placeholder={hintText} {...typing} />
        </ExtendedFocusNode>
      )}
      <span className={css.counter}>
        <span className={text.length > txtMaxLength ? css.tooLong : undefined}>{text.length}</span>/{txtMaxLength}
      </span>
    </div>
  );
}
