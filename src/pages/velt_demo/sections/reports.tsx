/*
 * Shows visibility and tap reporting on a scrolling list of rows, on the page around them and on a
 * button. The page is a Reportable that encloses the rows and the button, and each row is a
 * Reportable with its own counters on screen. Two more buttons cover the page with another page or
 * with a dialog, so the two cases can be compared.
 */
import { useState } from "react";
import { ReportableButton } from "#components/button/reportable.tsx";
import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./reports.module.css";

/**
 * Keeps its two counters in local state, so one row's reports do not change the figures of
 * another.
 */
function Row({ index }: { index: number }) {
  const [seen, setSeen] = useState(0);
  const [tapped, setTapped] = useState(0);
  // Built anew on each render from the index, so row 3 carries the id "r3" and the position 3
  // while its label reads one higher.
  const data = new ReportableData({
    element: "row",
    elementType: "demoid",
    elementId: `r${index}`,
    elementIndex: index,
  });
  return (
    <Reportable
      data={data}
      isVisibleReporter
      onReportVisible={(node) => {
        // The updater form counts from the latest state even if this callback was created in an
        // earlier render. The handler then calls reportVisible itself, so the counter moves along
        // with the report.
        setSeen((count) => count + 1);
        node.reportVisible();
      }}
    >
      {(node) => (
        <button type="button" className={css.row} onClick={node.onTap(() => setTapped(tapped + 1))}>
          {`第${index + 1}行`}
          <span>{`看到${seen}次，点了${tapped}次`}</span>
        </button>
      )}
    </Reportable>
  );
}

/** A page reports itself each time it is seen: after another page, but not after a dialog. */
export default function Reports() {
  const context = usePageContext();
  // Navigates to another section of this same demo, which puts a different page over this one.
  const openPage = () => Application.router.navigateTo(context, "/velt/demo?section=buttons");
  const openDialog = () => Modal.dialog(() => <div className={css.dialog}>本页仍看得见</div>, context);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "demo", pageType: "velt" })} isVisibleReporter>
      <section>
        <Sample title="Reportable: rows report when seen and when tapped">
          <div className={css.list}>
            {Array.from({ length: 12 }, (_, index) => (
              <Row key={index} index={index} />
            ))}
          </div>
        </Sample>
        <Sample title="covered by a page, by a dialog">
          <DemoButton label="盖一页" onTap={openPage} />
          <DemoButton label="盖弹窗" onTap={openDialog} />
        </Sample>
        <Sample title="ReportableButton">
          <ReportableButton size="sm" text="点一下" data={new ReportableData({ element: "button" })} />
        </Sample>
      </section>
    </Reportable>
  );
}
