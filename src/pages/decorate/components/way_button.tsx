import { observer } from "mobx-react-lite";
import { useEffect, useReducer } from "react";
import { Button, type ButtonProps } from "#components/button/button.tsx";
import { payments } from "#core/pay/payments.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import type { DecorationKind, Price } from "../services/decorations.ts";
import { type Act, isSeenReported, reportOf } from "../services/reports.ts";
import { wardrobe } from "../services/wardrobe.ts";
import { type Way, wayTo } from "../services/ways.ts";
import { useShop } from "./use_shop.tsx";

const MEMBERSHIP = "/my/upgraded/membership?origin=dressup";
/** No timer runs longer than this, in milliseconds. */
const LONGEST = 2 ** 31 - 1;

const LABELS: Record<Way, string> = {
  over: "活动已结束",
  inUse: "恢复默认",
  owned: "立即使用",
  yearly: "开通年卡会员",
  member: "开通会员",
  soon: "敬请期待...",
  activity: "立即参与",
  coins: "立即购买",
};
type OwnLabels = Partial<Record<DecorationKind, Partial<Record<Way, string>>>>;
const OWN_LABELS: OwnLabels = { pendant: { activity: "立即参加" } };
/** Of what the reader has had before. */
const RENEWALS: OwnLabels = {
  pendant: { coins: "立即续费" },
  bgc: { yearly: "续费年卡会员", member: "续费会员", coins: "立即续费" },
};

interface WayButtonProps {
  kind: DecorationKind;
  item: {
    id?: string;
    status: number;
    type: number;
    actBeginTime: number;
    actUrl: string;
    priceList: readonly Price[];
  };
  /** The reader has had it before. */
  isRenewal?: boolean;
  /** It is what taking off others leads to. */
  isDefault?: boolean;
  /** What the reader wears is just changing. */
  isBusy?: boolean;
  look: (way: Way) => ButtonProps;
  onUse: () => void;
  onRestore: () => void;
  /** Gives true where it tells them so itself. */
  onBought: () => boolean;
}

/** Draws again when an activity begins. */
function useBeginning(way: Way, time: number) {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (way !== "soon") return;
    const timer = setTimeout(draw, Math.min(time - Date.now(), LONGEST));
    return () => clearTimeout(timer);
  }, [way, time]);
}

/** The one thing that a reader can do about an item: wear it, take it off, or come to have it. */
export const WayButton = observer(function WayButton(props: WayButtonProps) {
  const { kind, item, isRenewal = false, isDefault, isBusy, look, onUse, onRestore, onBought } = props;
  const shop = useShop(kind, item, onBought);
  const way = wayTo(kind, wardrobe.statusOf(kind, item), item);
  useBeginning(way, item.actBeginTime);

  const ways: Partial<Record<Way, [act: Act, run: () => void]>> = {
    inUse: ["default", onRestore],
    owned: ["use", onUse],
    yearly: ["yearly", () => shop.leaveFor(`${MEMBERSHIP}&buyYear=1`)],
    member: ["member", () => shop.leaveFor(MEMBERSHIP)],
    activity: ["activity", () => shop.leaveFor(item.actUrl)],
    coins: [isRenewal ? "renew" : "buy", shop.sell],
  };
  const [act, run] = ways[way] ?? [];
  const isForSale = !!item.priceList.length && wardrobe.knows(kind, item.id) && !payments.isRunning;
  const text = (isRenewal && RENEWALS[kind]?.[way]) || OWN_LABELS[kind]?.[way] || LABELS[way];
  const button = {
    mode: "linear" as const,
    skin: "primary" as const,
    text,
    ...look(way),
    disabled: !run || isBusy || (way === "inUse" && isDefault) || (way === "coins" && !isForSale),
    disabledColor: way === "inUse" ? undefined : "var(--primaryBgColor1)",
  };
  return (
    <VisibilityWrapper onVisible={shop.comeBack}>
      {act ? (
        <Reportable key={way} data={reportOf(kind, act, item.id)} isVisibleReporter={isSeenReported(kind, act)}>
          {(node) => <Button {...button} onTap={node.onTap(run)} />}
        </Reportable>
      ) : (
        <Button key={way} {...button} />
      )}
    </VisibilityWrapper>
  );
});
