import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { TapArea } from "#components/link/tap_area.tsx";
import { kindOf } from "../services/kinds.ts";
import type { Redpacket } from "../services/models.ts";
import { RealStatus, stateText, statusOf } from "../services/packet_store.ts";
import { GrabFlap } from "./grab_flap.tsx";
import css from "./packet_card.module.css";

interface PacketCardProps {
  packet: Redpacket;
  /** Says how quickly it was gone. */
  hasSpan?: boolean;
  /** Keeps the kind's tag when nothing can be taken any more. */
  keepsTag?: boolean;
  onTap: () => void;
  children: (isOpen: boolean) => ReactNode;
}

/** The frame of a red packet in a list: bright while there is something to take. */
export const PacketCard = observer(function PacketCard(props: PacketCardProps) {
  const { packet, hasSpan, keepsTag, onTap, children } = props;
  const status = statusOf(packet);
  const isOpen = status === RealStatus.open;
  return (
    <TapArea className={`${css.card} ${isOpen ? css.open : ""}`} onTap={onTap}>
      {(isOpen || keepsTag) && <span className={css.tag}>{kindOf(packet.ruleType)?.label}</span>}
      <div className={css.panel}>
        <div className={css.content}>{children(isOpen)}</div>
        {isOpen ? (
          <GrabFlap />
        ) : (
          <span className={css.state}>{stateText(status, hasSpan ? packet.grabSpan : undefined)}</span>
        )}
      </div>
    </TapArea>
  );
});
