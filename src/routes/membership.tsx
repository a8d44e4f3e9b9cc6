import { useEffect } from "react";
import { BookStoreMembership } from "#pages/book_store/services/book_store_membership.ts";
import { later } from "./later.tsx";

const Screen = later("MembershipScreen");

/** The membership page. Whoever has looked at it finds the store's own membership tab open when they come back there. */
export function MembershipScreen() {
  useEffect(BookStoreMembership.enableForceEnter, []);
  return <Screen />;
}
