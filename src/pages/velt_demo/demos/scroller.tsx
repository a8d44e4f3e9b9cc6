/*
 * Shows two endless lists, with and without pulling to refresh, fed by a mock loader. The switches
 * in the header write to the observable service, and load reads it at each call, so a change takes
 * effect from the next load on. Both lists use the same loader but each keeps its own items.
 */
import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { Page } from "#components/page/page.tsx";
import {
  LazyList,
  Scroller,
  ScrollerEmpty,
  ScrollerFooter,
  useScroller,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { Switcher } from "#components/switcher/switcher.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { wait } from "#packages/kt_foundation/wait.ts";
import { DemoButton } from "../components/demo_button.tsx";
import css from "./scroller.module.css";

/** What the next load does. It stays as it was set, also for the next visit. */
const service = observable({ 请求会出错: false, 无更多数据: false });

async function load() {
  // Checked before the wait, so a failing load rejects at once while a working one takes a second.
  if (service.请求会出错) throw new Error("Mock: loadItems error");
  await wait(1000);
  const items = service.无更多数据 ? [] : [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
  // An empty page is what ends the list: ten items give isLast false, none give true.
  return { items, isLast: !items.length };
}

const Switches = observer(function Switches() {
  // The property names double as labels, so a new flag in service gets its switch without further
  // code.
  return (Object.keys(service) as (keyof typeof service)[]).map((name) => (
    <div key={name} className={css.switch}>
      {name}
      <Switcher label={name} value={service[name]} onTap={(isOn) => runInAction(() => (service[name] = isOn))} />
    </div>
  ));
});

/** Pulls the list as a reader would. */
function Refresh() {
  // Finds the scroller around it, which is why this button is drawn inside a row of the list.
  const scroller = useScroller();
  return <DemoButton label="人工刷新" onTap={() => void scroller?.requestRefresh()} />;
}

function Numbers({ canPull }: { canPull: boolean }) {
  // Every full page brings the same numbers 0 to 9, so a value can't identify its row; the rows
  // below use their index as key.
  const { frame, items } = useScrollerList(load, { idOf: "none" });
  return (
    <Scroller
      {...frame}
      minPages={2}
      enablePullDown={canPull}
      empty={ScrollerEmpty.normal("给大佬递沙发(づ￣3￣)づ╭❤～")}
      footer={ScrollerFooter.imageNoMore({ showArrow: true, title: "看完了，你也来写一段吧" })}
    >
      <LazyList items={items} itemSize={52}>
        {(number, i) => (
          <div key={i} className={css.row}>
            {canPull && i === 3 ? <Refresh /> : number}
          </div>
        )}
      </LazyList>
    </Scroller>
  );
}

/** Lists that load, fail and end as the switches say. */
export default function Lists() {
  return (
    <Page title="Scroller Demo">
      <NormalTabifyTabs
        header={<Switches />}
        tabs={[
          { title: "基础", scene: <Numbers canPull /> },
          { title: "不带下拉刷新", scene: <Numbers canPull={false} /> },
        ]}
      />
    </Page>
  );
}
