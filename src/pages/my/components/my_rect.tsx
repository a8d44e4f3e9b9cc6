import { observer } from "mobx-react-lite";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { UserInfo } from "../services/models/user.ts";
import { myStore } from "../services/my_store.ts";
import css from "./my_entries.module.css";
import { MyTag } from "./my_tag.tsx";

interface Tile {
  title: string;
  text: string;
  tag?: string;
  icon: string;
  url?: string;
  element: string;
}

function tilesOf(user?: UserInfo): Tile[] {
  const { welfareMemberInfo: coins, creditReadInfo: credit, friendInviteInfo: friends } = user ?? {};
  return [
    {
      title: coins?.title ?? "每日领币",
      text: coins?.description ?? "开通领10币/日",
      tag: coins?.tag,
      icon: "my_welfare_menber",
      url: "/my/newmembership",
      element: "packbenefit",
    },
    ...(credit
      ? [
          {
            title: credit.title ?? "先读后付",
            text: credit.description ?? "领5000墨柚币",
            tag: credit.tag,
            icon: "my_credit_read",
            url: "/my/creditread",
            element: "wechatcreditcard",
          },
        ]
      : []),
    {
      title: friends?.btnStr ?? "邀请好友",
      text: friends?.btnDesc ?? "海量畅读福利",
      icon: "my_invite_friend",
      url: friends?.activityUrl,
      element: "invite",
    },
  ];
}

/** What the service offers the reader, as tiles. */
export const MyRect = observer(function MyRect() {
  const navigate = useNavigate();
  const open = async ({ url, element }: Tile) => {
    if (!(await isLogin())) return;
    BIReport.report("user", "A", { uiName: element });
    if (url) navigate(url);
  };
  const { user, hasFailed } = myStore;
  return (
    <div className={user || hasFailed ? css.tiles : css.unknown}>
      {tilesOf(user).map((tile) => (
        <button key={tile.element} type="button" className={css.tile} onClick={() => void open(tile)}>
          <span>
            <MyTag tag={tile.tag} offset={[-20, -15]}>
              <b>{tile.title}</b>
            </MyTag>
            <small>{tile.text}</small>
          </span>
          <SvgIcon
            name={`resources/icons/${tile.icon}.svg`}
            width={ppx(24)}
            color="linear-gradient(to right, var(--primaryLinear1))"
          />
        </button>
      ))}
    </div>
  );
});
