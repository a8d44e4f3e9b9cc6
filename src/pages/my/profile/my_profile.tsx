import type { ReactNode } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { Page } from "#components/page/page.tsx";
import { Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/profile_api.ts";
import { changeName, changePicture } from "./change.ts";
import css from "./my_profile.module.css";

/** The reader's picture and name, to be changed. */
function MyProfile() {
  const context = usePageContext();
  const navigate = useNavigate();
  const taps = useOneAtATime();
  const load = async () => (await api.getUserInfo()).data;
  const { frame, record: profile, reload } = useRecord(load, { isTimed: true });
  const showChange = () => void reload().catch(defaultOnError);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "userinfo" })} isVisibleReporter>
      <Page title="个人资料">
        <Scroller {...frame}>
          <div className={css.rows}>
            <Row title="头像" onTap={() => void taps.run(() => changePicture(context, profile, showChange))}>
              <span className={css.picture}>
                <Avatar size={40} avatarUrl={profile?.headImage} />
                {profile?.headImageUnAudited && <em>审核中</em>}
              </span>
              <Arrow />
            </Row>
            <Row title="昵称" onTap={() => void taps.run(() => changeName(context, showChange))}>
              {profile?.nickName ?? "暂无昵称"}
            </Row>
            <Row title="头像挂件" onTap={() => navigate("/decorate?tab=pendant")}>
              <small>{profile?.pandentTip}</small>
              <Arrow />
            </Row>
          </div>
        </Scroller>
      </Page>
    </Reportable>
  );
}
export default own(MyProfile);

const Arrow = () => (
  <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} color="var(--color5)" />
);

const Row = ({ title, onTap, children }: { title: string; onTap: () => void; children: ReactNode }) => (
  <button type="button" className={css.row} onClick={onTap}>
    <span>{title}</span>
    {children}
  </button>
);
