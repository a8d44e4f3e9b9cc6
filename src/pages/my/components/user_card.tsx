import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { ExpBadge } from "#components/level/exp_badge.tsx";
import { VipBadge } from "#components/level/vip_badge.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { UserInfo } from "../services/models/user.ts";
import { myStore } from "../services/my_store.ts";
import { MyTag } from "./my_tag.tsx";
import { RechargeButton } from "./recharge_button.tsx";
import css from "./user_card.module.css";

/** Only guests are asked to log in: whoever has done so may still wait for their name. */
const nameOf = (user: UserInfo | undefined, isGuest: boolean) => {
  if (!user) return isGuest ? "请登录" : "";
  return user.isLogin === false ? "请登录" : (user.nickName ?? "请登录") || "暂无昵称";
};

interface Asset {
  title: string;
  count?: number;
  tag?: string;
  url: string;
  element: string;
}

const assetsOf = (user?: UserInfo): Asset[] => [
  { title: "月票", count: user?.monthTicketNum, url: "/my/ticket/month", element: "monthticket" },
  { title: "红豆", count: user?.redBean, url: "/my/redBean", element: "redbean" },
  { title: "畅读券", count: user?.discountCouponNum, url: "/my/coupon/0", element: "freeticket" },
  {
    title: "墨柚币",
    count: user?.balance,
    url: "/my/account",
    element: "account",
    tag: user?.isShowGivenCoin === 1 ? "含赠" : undefined,
  },
];

/** Who the reader is, and what they have. */
export const UserCard = observer(function UserCard() {
  const navigate = useNavigate();
  const { user } = myStore;
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }), {
    onFailure: (error) => ZqLogger.error(`nobody knows whether somebody is logged in: ${error}`),
  });
  const openProfile = async () => {
    if (user?.isLogin) navigate("/my/profile");
    else if (await isLogin()) await myStore.load().catch(defaultOnError);
  };
  return (
    <section className={css.card}>
      <div className={css.person}>
        <Reportable data={new ReportableData({ element: "userinfo" })}>
          {(node) => (
            <button
              type="button"
              className={css.profile}
              aria-label="个人资料"
              onClick={node.onTap(() => void openProfile())}
            >
              <Avatar size={48} avatarUrl={user?.headImage} pendantUrl={user?.pendantUrl} pendantSize={73.5} />
              <b>{nameOf(user, isLoggedIn === false)}</b>
              <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
            </button>
          )}
        </Reportable>
        <div className={css.levels}>
          <button type="button" aria-label="经验等级" onClick={() => navigate("/my/level?tabName=exp")}>
            <ExpBadge level={user?.userLevel ?? 0} />
          </button>
          <button type="button" aria-label="VIP等级" onClick={() => navigate("/my/level?tabName=vip")}>
            <VipBadge level={user?.vipLevel ?? 0} />
          </button>
        </div>
      </div>
      <div className={css.assets}>
        {assetsOf(user).map(({ title, count, tag, url, element }) => (
          <Reportable
            key={title}
            data={new ReportableData({ element, elementType: element === "account" ? "btn" : undefined })}
          >
            {(node) => (
              <button
                type="button"
                onClick={node.onTap(() => void isLogin().then((isLoggedIn) => isLoggedIn && navigate(url)))}
              >
                <MyTag tag={tag} offset={[-24, -1]}>
                  <b>{count ?? (user ? 0 : "-")}</b>
                </MyTag>
                {title}
              </button>
            )}
          </Reportable>
        ))}
        <RechargeButton />
      </div>
    </section>
  );
});
