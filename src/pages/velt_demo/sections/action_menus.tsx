/*
 * Shows the default action menu and its w90 variant, each with two actions that only write a debug
 * line.
 */
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { Sample } from "../components/sample.tsx";

/**
 * Swaps the order for the callers: label first, then the logged line, with the icon optional
 * because the w90 menu goes without.
 */
const action = (label: string, line: string, icon?: string) =>
  ActionMenu.createAction(() => ZqLogger.debug(line), label, { icon });

export default function ActionMenus() {
  return (
    <Sample title="ActionMenu, w90">
      <ActionMenu
        actions={[
          action("全部标签", "tap 全部标签", "resources/icons/topic_tag.svg"),
          action("我的社区", "tap 我的社区", "resources/icons/my_community.svg"),
        ]}
      >
        demo 1
      </ActionMenu>
      <ActionMenu.w90 actions={[action("删除", "tap 确认删除"), action("举报", "tap 举报成功")]}>demo 2</ActionMenu.w90>
    </Sample>
  );
}
