import type { ReactNode } from "react";
import { useOfReader } from "#core/user/reader.ts";
import { isMembershipOffered } from "../../services/offers.ts";

/** Tells its content whether this reader is to be led to the membership. */
export const VipBuilder = ({ builder }: { builder: (isShown: boolean) => ReactNode }) =>
  builder(useOfReader(isMembershipOffered) ?? false);
