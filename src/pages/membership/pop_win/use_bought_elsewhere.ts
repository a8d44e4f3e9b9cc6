import { useRef } from "react";
import { useBought } from "#core/pay/use_sale.ts";
import { membership } from "../services/membership_store.ts";

/** Whether the reader has become a member since the card came: it goes once they see it again. */
export function useBoughtElsewhere() {
  const isBought = useRef(false);
  useBought(membership, () => {
    isBought.current = true;
  });
  return isBought;
}
