import { Avatar } from "#components/avatar/avatar.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Message } from "../services/api.ts";
import css from "./sender.module.css";

/** Who has done what; a tap leads to them, unless they are anonymous. */
export function Sender({ user, action }: { user: Message["replyUser"]; action: string }) {
  const navigate = useNavigate();
  const { nickName, headImg } = user;
  const userId = user.userId || "0"; // without it reports would name the message's own id
  const open = () => {
    if (userId !== "0") navigate(`/person/${userId}`);
    else Toast.show("隐身中…猜猜我是谁？");
  };
  return (
    <Reportable data={new ReportableData({ element: "heads", elementType: "userid", elementId: userId })}>
      {(node) => (
        <button
          type="button"
          className={css.sender}
          onClick={(event) => {
            event.stopPropagation(); // the message leads elsewhere
            node.onTap(open)();
          }}
        >
          <Avatar size={20} avatarUrl={headImg} />
          <span className={css.name}>{nickName}</span>
          {action}
        </button>
      )}
    </Reportable>
  );
}
