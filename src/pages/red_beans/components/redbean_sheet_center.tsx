import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Loaded } from "#components/page/loaded.tsx";
import { purse, usePurse } from "#components/red_beans/purse.ts";
import { openSky } from "../burst.ts";
import { api, type RedbeanInfo } from "../services/api.ts";
import css from "./redbean_sheet.module.css";
import { RedbeanSheetTips } from "./redbean_sheet_tips.tsx";
import { Targets } from "./targets.tsx";
import { FIRST_ACT, GUEST, useAction } from "./use_action.ts";

/** The sheet in which a tap gives a bean, and a hold many. */
export function RedbeanSheetCenter({ bookId }: { bookId: string }) {
  usePurse(); // the balance is asked for together with the targets
  useEffect(openSky, []);
  const load = async () => {
    await purse.settle(); // beans from the last sheet may still be on their way
    return (await api.getRedBeanInfo(bookId)).data;
  };
  return (
    <div className={css.card}>
      <h2>送红豆</h2>
      <div className={css.content}>
        <Loaded load={load}>
          {(info) => (
            <>
              <RedbeanSheetDesc info={info} />
              <Targets bookId={bookId} info={info} />
            </>
          )}
        </Loaded>
      </div>
      <RedbeanSheetTips />
    </div>
  );
}

const RedbeanSheetDesc = observer(function RedbeanSheetDesc({ info }: { info: RedbeanInfo }) {
  const act = useAction(info);
  if (info.status === GUEST || info.status === FIRST_ACT)
    return (
      <button type="button" className={css.act} onClick={() => void act()}>
        {info.status === GUEST ? "登录后送红豆，去登录" : info.actionText}
      </button>
    );
  return (
    <p className={css.balance}>
      剩余：{purse.isKnown ? purse.count : "-"}颗红豆<small>1颗红豆/贡献1人气值</small>
    </p>
  );
});
