/*
 * Draws the membership bar from the shared membership record. `MembershipInfoBuilder` watches the
 * record, decides by `hasMembershipBar` whether the place is open, and passes the record on; an
 * empty room stands there until `isShow` is known, then `Bar`. A tap leads to the membership page
 * by way of `useOpenMembership`.
 */
import { asset } from "#core/asset.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./membership_bar.module.css";
import type { MembershipInfo } from "./membership_info.ts";
import { MembershipInfoBuilder } from "./membership_info_builder.tsx";
import { useOpenMembership } from "./use_open_membership.ts";

/** What the service writes on the button for readers who have never been members. */
const NEW_USER = "0元开通";

/** Until it is known whether there is one, the bar's place is kept. */
export const hasMembershipBar = ({ isShow = 1 }: MembershipInfo) => isShow === 1;

/** Tells what the membership saves, and leads to it. */
export const MembershipBar = () => (
  <MembershipInfoBuilder visible={hasMembershipBar}>
    {(info) => (info.isShow === undefined ? <div className={css.room} /> : <Bar info={info} />)}
  </MembershipInfoBuilder>
);

/**
 * The description is split by a pattern with a capturing group, which keeps the numbers at the odd
 * places: "省41.9元" gives "省", "41.9", "元", and the middle part gets the number's style. A match
 * ends with a digit, so a full stop after a number stays plain text.
 */
function Bar({ info: { desc = "", jumpText, yearMemberStatus } }: { info: MembershipInfo }) {
  const open = useOpenMembership();
  // Must match the service's wording exactly. It decides the reported id as well as the look: a
  // pill, or plain text with an arrow.
  const isNewUser = jumpText === NEW_USER;
  const data = new ReportableData({ element: "newmembershipenter", elementId: isNewUser ? "1" : "0" });
  // Only status 1 gets the yearly sign; 2 gets the normal one, though `memberColors` counts both
  // as yearly.
  const name = `store-member-${yearMemberStatus === 1 ? "year" : "normal"}-with-text`;
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button type="button" className={css.bar} onClick={node.onTap(open)}>
          <img src={asset(`resources/imgs/${name}.png`)} alt="会员" className={css.sign} />
          <span className={css.desc}>
            {desc.split(/([\d.]*\d)/).map((part, i) =>
              i % 2 ? (
                <span key={i} className={css.number}>
                  {part}
                </span>
              ) : (
                part
              ),
            )}
          </span>
          <span className={isNewUser ? css.pill : css.more}>
            {jumpText}
            {!isNewUser && <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />}
          </span>
        </button>
      )}
    </Reportable>
  );
}
