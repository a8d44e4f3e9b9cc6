import type { ReactNode } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { asTapName } from "#components/link/tap_area.tsx";
import type { Sender } from "../services/models.ts";
import css from "./sender_line.module.css";

interface SenderLineProps {
  sender: Sender;
  /** Their name stands for the tap area around it. */
  isTapName?: boolean;
  children?: ReactNode;
}

/** Who has put the red packet there. */
export const SenderLine = ({ sender, isTapName, children }: SenderLineProps) => (
  <span className={css.line}>
    <Avatar size={20} avatarUrl={sender.avatar} pendantUrl={sender.pendantUrl} />
    <span className={css.name} {...(isTapName && asTapName)}>
      {sender.nickName}
    </span>
    {children}
  </span>
);
