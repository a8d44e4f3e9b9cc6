import { useRef } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { cleanTopicDescription, DESCRIPTION_LENGTH } from "../services/topic_name.ts";
import css from "./topic_desc.module.css";
import { useCleanText } from "./use_clean_text.ts";

/** What a new topic is about, without blanks and new lines. The counter says when it is too long; nothing is cut. */
export function TopicDesc({ text, onChange }: { text: string; onChange: (text: string) => void }) {
  const field = useRef<HTMLTextAreaElement>(null);
  const typing = useCleanText(text, cleanTopicDescription, onChange);
  return (
    <div className={css.part}>
      <ExtendedFocusNode field={field}>
        <textarea
          ref={field}
          className={css.field}
          aria-label="话题描述"
          placeholder="简单介绍下你创建的话题（选填）"
          {...typing}
        />
      </ExtendedFocusNode>
      <span className={css.counter}>
        <span className={text.length > DESCRIPTION_LENGTH ? css.tooLong : undefined}>{text.length}</span>/
        {DESCRIPTION_LENGTH}
      </span>
    </div>
  );
}
