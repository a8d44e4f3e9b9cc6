// @vitest-environment happy-dom
import { observable, runInAction } from "mobx";
import { act } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, test, vi } from "vitest";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { connectTestHost } from "#platform/test_host.ts";
import { DefaultReportableController } from "./default_controller.tsx";
import { ReportableData } from "./reportable_data.ts";

const host = connectTestHost();
const received: string[] = [];
host.handle("app.channel", (_method, record) => void received.push(new URLSearchParams(record).toString()));

const page = document.createElement("div");
const root = createRoot(page);
const tap = () => page.querySelector("button")!.click();
beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  received.length = 0;
});

test("a tap reports the data around it as it is at that moment, after the tap's own work", async () => {
  const open = vi.fn(() => expect(received).toEqual([]));
  const App = ({ module }: { module?: string }) => (
    <DefaultReportableController>
      <Reportable data={new ReportableData({ eventType: "P", page: "tag", module: "old" })}>
        <Reportable data={new ReportableData({ module, extend1: { x: null } })}>
          <Reportable data={new ReportableData({ element: "follow", elementIndex: 0, elementId: "" })}>
            {(node) => <button type="button" onClick={node.onTap(open)} />}
          </Reportable>
        </Reportable>
      </Reportable>
    </DefaultReportableController>
  );
  await act(async () => root.render(<App />));
  await act(async () => root.render(<App module="new" />));
  tap();
  expect(open).toHaveBeenCalledOnce();
  await vi.waitFor(() =>
    expect(received).toEqual(["event_id=zq_A_tag_follow&event_type=A&pagename=tag&col=new&uiname=follow&rankid=0"]),
  );
});

test("what is made from the node follows what it reads", async () => {
  const isNew = observable.box(false);
  await act(async () => root.render(<Reportable>{() => <button type="button" disabled={isNew.get()} />}</Reportable>));
  await act(async () => runInAction(() => isNew.set(true)));
  expect(page.querySelector("button")!.disabled).toBe(true);
});

test("a part without a view of its own reports through the node around it", async () => {
  const Part = () => {
    const node = useReportable()!;
    const report = () => {
      node.child(new ReportableData({ element: "read" })).reportTap();
      node.copyWith(new ReportableData({ eventType: "E" })).reportTap();
      node.reportVisible();
    };
    return <button type="button" onClick={report} />;
  };
  await act(async () =>
    root.render(
      <DefaultReportableController>
        <Reportable data={new ReportableData({ eventType: "P", page: "level" })}>
          <Part />
        </Reportable>
      </DefaultReportableController>,
    ),
  );
  tap();
  await vi.waitFor(() =>
    expect(received).toEqual([
      "event_id=zq_A_level_read&event_type=A&pagename=level&uiname=read",
      "event_id=zq_A&event_type=E",
      "event_id=zq_P_level&event_type=P&pagename=level",
    ]),
  );
});

test("merged data takes the other's fields, and its event type even when there is none", () => {
  const data = new ReportableData({ eventType: "P", page: "a", module: "m", extend1: { x: 1, y: 1 } });
  const other = new ReportableData({ module: "n", page: undefined, extend1: { y: 2 } });
  expect(data.merge(other).toMap()).toEqual({ pagename: "a", col: "n", extend1: '{"x":1,"y":2}' });
  expect(data.merge()).toBe(data);
});
