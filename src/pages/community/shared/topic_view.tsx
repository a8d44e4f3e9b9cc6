import type { MouseEvent } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./topic_view.module.css";

interface TopicViewProps {
  socialTagId?: string;
  socialTagName: string;
  /** A mark before the name, such as "荐". */
  label?: string;
  /** Takes the place of opening the topic. */
  onTap?: (event: MouseEvent) => void;
  /** Told after the topic has been opened. */
  onOpen?: () => void;
  isLarge?: boolean;
}

/** The pill of a topic, which leads to its page. */
export function TopicView({ socialTagId, socialTagName, label, onTap, onOpen, isLarge = false }: TopicViewProps) {
  const navigate = useNavigate();
  const open = () => {
    navigate(`/community/topic/${socialTagId}`);
    onOpen?.();
  };
  return (
    <button type="button" className={isLarge ? css.large : css.small} onClick={onTap ?? open}>
      {label && (
        <span className={css.label} data-recommended={label === "荐" || undefined}>
          {label}
        </span>
      )}
      {!(isLarge && label === "") && (
        <SvgIcon name="resources/icons/topicTag.svg" width={ppx(18)} height={ppx(14)} color="var(--primary1)" />
      )}
      <span className={css.name}>{socialTagName}</span>
    </button>
  );
}
