import { openPerson } from "#components/user_info/open_person.ts";
import type { User } from "#components/user_info/user.ts";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./user_row.module.css";

/** Somebody who follows or is followed. */
export function UserRow({ user }: { user: User }) {
  const context = usePageContext();
  const node = useReportable();
  const { userId, fansCountStr, postCountStr } = user;
  const open = () => {
    node?.child(new ReportableData({ element: "heads", elementType: "userid", elementId: userId })).reportTap();
    openPerson(context, user, "?tab=community");
  };
  return (
    <UserInfo
      className={css.row}
      user={user}
      size="max"
      nameColor="var(--color1)"
      subTitle={
        <span className={css.counts}>
          <span>{fansCountStr || 0}粉丝</span>
          <span>{postCountStr || 0}贴子</span>
        </span>
      }
      trailing={
        <SvgIcon name="resources/icons/arrow-right-ms.svg" width={ppx(6)} height={ppx(6)} color="var(--color4)" />
      }
      onTap={open}
      showDivider
    />
  );
}
