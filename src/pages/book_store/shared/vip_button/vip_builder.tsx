import type { ReactNode } from "react";
import { useOfReader } from "#core/user/reader.ts";
import { isMembershipOffered } from "../../services/offers.ts";

interface VipBuilderProps {
  /** For a page that asks it for more than this. */
  ask?: typeof isMembershipOffered;
  builder: (isShown: boolean) => ReactNode;
}

/** Tells its content whether this reader is to be led to the membership. */
export const VipBuilder = ({ ask = isMembershipOffered, builder }: VipBuilderProps) =>
  builder(useOfReader(ask) ?? false);
