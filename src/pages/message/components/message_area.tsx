import type { ReactNode } from "react";
import { asTapName, TapArea } from "#components/link/tap_area.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./message_item.module.css";

interface MessageAreaProps {
  /** The conversation; empty: it is there no more. */
  url: string;
  /** What a tap is reported as. */
  element: string;
  elementType: string;
  commentId: string;
  time: string;
  children: ReactNode;
}

/** A message of somebody: a tap anywhere leads to the conversation. */
export function MessageArea({ url, element, elementType, commentId, time, children }: MessageAreaProps) {
  const navigate = useNavigate();
  const open = () => {
    if (url) navigate(url);
  };
  return (
    <Reportable data={new ReportableData({ element, elementType, elementId: commentId })}>
      {(node) => (
        <TapArea className={css.message} onTap={node.onTap(open)}>
          {children}
          <span {...asTapName} className={css.time}>
            {time}
          </span>
        </TapArea>
      )}
    </Reportable>
  );
}
