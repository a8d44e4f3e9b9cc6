import type { ReactNode } from "react";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./action_menu.module.css";

interface ActionMenuProps {
  /** Rows, made with `ActionMenu.createAction`. */
  actions: readonly ReactNode[];
  /** Added to what a tap on the button reports. */
  data?: ReportableData;
  width?: Size;
  /** The button that opens the menu. */
  children: ReactNode;
}

/** The drop-down menu behind a "more" button, small and dark. */
export const ActionMenu = ({ actions, data, width = ppx(130), children }: ActionMenuProps) => (
  <Reportable data={data}>
    {(node) => (
      <BubbleTip content={ActionMenu.createRows(actions, width)} closeOnTouch onTap={() => node.reportTap()}>
        {children}
      </BubbleTip>
    )}
  </Reportable>
);

ActionMenu.w90 = (props: Omit<ActionMenuProps, "width">) => <ActionMenu {...props} width={ppx(90)} />;

/** All rows, for a bubble whose button reports nothing. */
ActionMenu.createRows = (actions: readonly ReactNode[], width: Size) => (
  <div style={{ width }}>
    {actions.map((action, i) => (
      <div key={i} className={css.row}>
        {action}
      </div>
    ))}
  </div>
);

/** One row of a menu, with an icon's name or a view before its text. The tap that runs it also closes the menu. */
ActionMenu.createAction = (onTap: () => void, label: string, { icon }: { icon?: ReactNode } = {}) => (
  <button type="button" className={css.action} onClick={() => onTap()}>
    {typeof icon === "string" ? <SvgIcon name={icon} width={ppx(16)} height={ppx(14)} /> : icon}
    {label}
  </button>
);
