import { type ReactNode, useEffect, useState } from "react";
import { useLatest } from "#core/store/latest.ts";
import { isMembershipOffered } from "../../services/offers.ts";

/** Tells its content whether this reader is to be led to the membership. */
export function VipBuider({ builder }: { builder: (isShown: boolean) => ReactNode }) {
  const [isShown, setShown] = useState(false);
  const latest = useLatest();
  useEffect(() => void latest.load(isMembershipOffered, setShown), [latest]);
  return builder(isShown);
}
