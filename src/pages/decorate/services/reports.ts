import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { DecorationKind } from "./decorations.ts";

/** What the analytics call the kinds. */
export const elements = {
  pendant: "headdress",
  bgc: "commentbg",
  background: "readerbg",
  theme: "theme",
  emoji: "emoji",
};

/** What readers tap on an item's buttons. */
export type Act = "default" | "use" | "yearly" | "member" | "activity" | "buy" | "renew" | "pay" | "recharge";

const NAMES: Record<Act, string> = {
  default: "default",
  use: "usenow",
  yearly: "newmembershipenter",
  member: "newmembershipenter",
  activity: "joinnow",
  buy: "buynow",
  renew: "renew",
  pay: "purchase",
  recharge: "recharge",
};
/** Comment decorations came later, and have names of their own. */
const BGC_NAMES: Partial<Record<Act, string>> = {
  default: "returndefault",
  yearly: "joinmembership",
  member: "joinmembership",
  pay: "buynow",
  recharge: "buynow",
};
const BGC_ACTS_WITH_ID: readonly Act[] = ["use", "buy", "renew"];

/** What is reported of a button. */
export function reportOf(kind: DecorationKind, act: Act, elementId: string | undefined) {
  if (kind === "bgc") {
    const element = BGC_NAMES[act] ?? NAMES[act];
    return new ReportableData({ element, elementId: BGC_ACTS_WITH_ID.includes(act) ? elementId : undefined });
  }
  const element = NAMES[act];
  const isPlain = act === "default" || (act === "activity" && kind !== "pendant");
  if (isPlain) return new ReportableData({ element });
  const module = act === "yearly" ? "yearmember" : undefined;
  return new ReportableData({ module, element, elementType: elements[kind], elementId });
}

/** Whether a button also reports that it has come into sight. */
export const isSeenReported = (kind: DecorationKind, act: Act) =>
  act === "yearly" ||
  act === "member" ||
  act === "buy" ||
  act === "renew" ||
  (act === "activity" && (kind === "background" || kind === "bgc")) ||
  (act === "default" && kind === "bgc");
