import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Sample } from "../components/sample.tsx";

const action = (label: string, icon?: string) => ActionMenu.createAction(() => Toast.show(label), label, { icon });

export default function ActionMenus() {
  return (
    <Sample title="ActionMenu, w90">
      <ActionMenu
        actions={[
          action("全部标签", "resources/icons/search.svg"),
          action("我的社区", "resources/icons/hearts.svg"),
          action("我的书单"),
        ]}
      >
        更多
      </ActionMenu>
      <ActionMenu.w90 actions={[action("删除"), action("举报")]}>管理</ActionMenu.w90>
    </Sample>
  );
}
