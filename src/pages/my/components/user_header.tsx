import { observer } from "mobx-react-lite";
import { Badge } from "#components/badge/badge.tsx";
import { badgeStore } from "#components/badge/store/badge.ts";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { myStore } from "../services/my_store.ts";
import css from "./user_header.module.css";

const data = (element: string) => new ReportableData({ pageId: "user", element });

export const SettingButton = () => (
  <ReportableLink
    url="/my/setting"
    data={data("setting")}
    isVisibleReporter={false}
    label="设置"
    className={css.button}
  >
    <SvgIcon name="resources/icons/icon_profile_setting.svg" width={ppx(24)} />
  </ReportableLink>
);

/** Opens the messages. In teen mode there are none. */
export const MessageButton = observer(function MessageButton() {
  const navigate = useNavigate();
  const open = async () => {
    if (!(await isLogin())) return;
    myStore.followDot("messageIsRed");
    navigate("/my/message");
  };
  return (
    <Reportable data={data("message")}>
      {(node) => (
        <button type="button" className={css.button} aria-label="消息" onClick={node.onTap(() => void open())}>
          <Badge show={badgeStore.showBadge("messageIsRed")} size={ppx(6)} offset={[ppx(2), ppx(6)]}>
            <SvgIcon name="resources/icons/icon_profile_message.svg" width={ppx(24)} />
          </Badge>
        </button>
      )}
    </Reportable>
  );
});
