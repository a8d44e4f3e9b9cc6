import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ShelfView } from "../shelf_view.ts";
import css from "./shelf_header.module.css";

/** The left end of the header: the shelf's options, or the way out of choosing many. */
export const ShelfLeadingView = observer(function ShelfLeadingView({ view }: { view: ShelfView }) {
  if (!view.isManageMode) return <ShelfLeadingOptList view={view} />;
  return (
    <button type="button" className={css.close} onClick={() => view.endManaging()}>
      关闭
    </button>
  );
});

const element = new ReportableData({ element: "setting" });

const { createAction, createRows } = ActionMenu;

const ShelfLeadingOptList = ({ view }: { view: ShelfView }) => {
  const actions = [
    <Manage key="manage" view={view} />,
    <Layout key="layout" view={view} />,
    <Filters key="filters" view={view} />,
    <Sort key="sort" view={view} />,
  ];
  return (
    <Reportable data={element}>
      <BubbleTip content={createRows(actions, ppx(148))} closeOnTouch>
        <span className={css.options} role="img" aria-label="书架选项">
          <SvgIcon name="resources/icons/nav_tiroir.svg" width={ppx(20)} height={ppx(16)} />
        </span>
      </BubbleTip>
    </Reportable>
  );
};

const Manage = ({ view }: { view: ShelfView }) => (
  <Reportable data={new ReportableData({ page: "bookshelf", element: "setting" })}>
    {(node) =>
      createAction(
        node.onTap(() => view.manage()),
        "批量管理",
        { icon: "resources/icons/nav_op.svg" },
      )
    }
  </Reportable>
);

const Layout = ({ view }: { view: ShelfView }) => {
  const [isWallMode] = useState(view.isWallMode); // as when it was opened: what is tapped stays as it is while the menu fades
  const [name, icon] = isWallMode ? ["列表模式", "list"] : ["图墙模式", "wall"];
  return createAction(() => view.toggleLayout(), name!, { icon: `resources/icons/nav_${icon}.svg` });
};

const filterData = (isShown: boolean) =>
  new ReportableData({ page: "bookshelf", element: "choice", elementType: isShown ? "on" : "off" });

const Filters = observer(({ view }: { view: ShelfView }) => (
  <Reportable data={filterData(view.isShowFloatBar)} isVisibleReporter>
    {(node) => {
      const toggle = () => {
        view.toggleFloatBar();
        node.copyWith(filterData(view.isShowFloatBar)).reportTap();
      };
      return createAction(toggle, "展示筛选条件", {
        icon: <span className={css.switch} data-on={view.isShowFloatBar || undefined} />,
      });
    }}
  </Reportable>
));

const Sort = ({ view }: { view: ShelfView }) => {
  const [isByReading] = useState(view.isByReading);
  const elementType = isByReading ? "updatetime" : "readingtime";
  return (
    <Reportable data={new ReportableData({ page: "bookshelf", element: "sortby", elementType })}>
      {(node) =>
        createAction(
          () => {
            node.reportTap(); // reported with the order that the tap chooses
            view.toggleSort();
          },
          isByReading ? "更新时间排序" : "阅读时间排序",
          { icon: "resources/icons/icon_sort.svg" },
        )
      }
    </Reportable>
  );
};
