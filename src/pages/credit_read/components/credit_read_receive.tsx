import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ACTIVITY_SITE } from "#core/http/addresses.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { isRefused } from "#core/pay/outcome.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import css from "../credit_read.module.css";
import { api, type CreditRead, type Mission, missionsOf } from "../services/api.ts";
import { creditStore } from "../services/credit_store.ts";
import { AmountDue, Digits } from "./amount_due.tsx";
import { TouchLink } from "./touch_link.tsx";

/** What the reader has left, what they owe, and what brings more. */
export const CreditReadReceive = observer(function CreditReadReceive({ credit }: { credit: CreditRead }) {
  const taps = useOneAtATime();
  const { creditInfo } = credit;
  const { balanceAmount, usedAmount, totalAmount, expiredTime, orderId } = creditInfo;
  const claim = (id = "") =>
    void taps.run(async () => {
      try {
        const [reward] = (await api.goRevicesReward(id)).data.rewards;
        creditStore.collect(id);
        if (reward) Toast.show(`已领取${reward.number ?? ""}墨柚币，请至账户查看`);
      } catch (error) {
        // It may have been paid out all the same.
        await creditStore.load().catch((failure) => ZqLogger.error(`the rewards stay as they were: ${failure}`));
        if (isRefused(error) || !creditStore.hasPaidOut(id)) defaultOnError(error);
        else Toast.show("已领取，请至账户查看");
      }
    });
  const data = new ReportableData({ eventType: "P", page: "wechatcreditcard", pageType: "payed" });
  return (
    <Reportable data={data} isVisibleReporter>
      <section className={css.line}>
        <h2>当前剩余可用额度</h2>
        <p className={css.balance}>
          <Digits value={balanceAmount} /> 墨柚币
        </p>
        <p>{balanceAmount ? `有效期至 ${expiredTime}，到期后新额度自动到账` : "还款后可获得新一笔额度"}</p>
        {missionsOf(credit).map(
          (mission) =>
            mission.status !== 2 &&
            !creditStore.isCollected(mission.id ?? "") && (
              <RewardCard key={mission.id} mission={mission} isOff={taps.isRunning} onClaim={() => claim(mission.id)} />
            ),
        )}
        <AmountDue credit={creditInfo} channel="&channelId=80" helpElement="howrepayment" />
      </section>
      <p className={css.quota}>
        <TouchLink
          text={`已使用：${usedAmount}墨柚币`}
          url={`/my/creditread/orderdetail?orderId=${encodeURIComponent(orderId)}`}
          element="record"
          elementType="used"
          isVisibleReporter
        />
        <span>总额度：{totalAmount}墨柚币</span>
      </p>
      <TouchLink text="对“先读后付”有疑问" url={`${ACTIVITY_SITE}/mirt/857811610/index`} element="docs" />
    </Reportable>
  );
});

interface RewardCardProps {
  mission: Mission;
  isOff: boolean;
  onClaim: () => void;
}

function RewardCard({ mission: { name, count, desc, status }, isOff, onClaim }: RewardCardProps) {
  const isDone = status !== 0;
  return (
    <div className={css.reward}>
      <div>
        <p>{name}</p>
        <b>{count}</b> {desc}
      </div>
      <Reportable data={new ReportableData({ element: "getcoins" })} isVisibleReporter>
        {(node) => (
          <Button
            mode="linear"
            skin="primary"
            size="sm"
            width={ppx(58)}
            text={isDone ? "领取" : "待完成"}
            disabled={!isDone || isOff}
            onTap={node.onTap(onClaim)}
          />
        )}
      </Reportable>
    </div>
  );
}
