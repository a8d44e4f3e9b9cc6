/*
 * Renders two parts of the page around the membership card: the panel of benefits with the curved
 * edge below it, and an invisible button over the reader's row. The panel depends on the shared
 * membership record through `MembershipInfoBuilder` and is open to whoever isn't a member. The
 * benefits lead to their own page, the invisible button to the membership page.
 */
import { asset } from "#core/asset.ts";
import { customShapeBorder } from "#core/decoration/custom_shape_border.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./membership_benefits.module.css";
import { isMember, type MembershipInfo, memberColors } from "./membership_info.ts";
import { MembershipInfoBuilder } from "./membership_info_builder.tsx";
import { useOpenMembership } from "./use_open_membership.ts";

/**
 * `img` is part of the picture's file name and also the key in the list, so it must be unique;
 * `pageType` can't serve as key, since 0 occurs twice. "best_benefit" becomes
 * `upgraded_membership_best_benefit.png`.
 */
const benefits = [
  { img: "finished_benefit", title: "女生完结", subTitle: "全场免费", pageType: 0 },
  { img: "best_benefit", title: "精品连载", subTitle: "免费(除新章节)", pageType: 1 },
  { img: "serial_benefit", title: "其他书籍", subTitle: "75折订阅", pageType: 2 },
  { img: "more_benefit", title: "更多权益", subTitle: "持续更新", pageType: 0 },
];

/** A shallow bowl: the page under it rises at both sides. */
const CURVE = "M0 0C0 0 59 11.5 187 11.5C315 11.5 375 0 375 0V20H0V0Z";

/** What the membership brings, for readers who have none, and the edge under which the page begins. */
export const MembershipBenefits = () => (
  <>
    <div className={css.benefits}>
      <MembershipInfoBuilder visible={(info) => !isMember(info)}>
        {(info) => <Panel info={info} />}
      </MembershipInfoBuilder>
    </div>
    <div className={css.curve} style={customShapeBorder(CURVE)} />
  </>
);

/**
 * When the reader becomes a member, the builder goes on passing the last record of the time before
 * until the panel has shrunk away, so its colours don't change on the way out.
 */
function Panel({ info }: { info: MembershipInfo }) {
  const navigate = useNavigate();
  return (
    <div className={css.place}>
      <div className={css.panel} style={memberColors(info)}>
        {benefits.map(({ img, title, subTitle, pageType }) => (
          <button
            key={img}
            type="button"
            className={css.benefit}
            onClick={() => navigate(`/upgraded/membership/benefit?pageType=${pageType}`)}
          >
            <img src={asset(`resources/imgs/upgraded_membership_${img}.png`)} alt="" className={css.picture} />
            <span>{title}</span>
            <span className={css.subTitle}>{subTitle}</span>
          </button>
        ))}
      </div>
    </div>
  );
}

/**
 * Depends on no props, so one object serves all renders.
 */
const DATA = new ReportableData({ element: "newmembershipenter" });

/** Takes the taps for the reader's row of the card, which lies behind the list. */
export function MembershipUserGesture() {
  // The query is appended to the address as it stands, so it brings its own question mark.
  const open = useOpenMembership("?origin=store");
  // The button has no content, so the label is all that a screen reader can tell of it.
  return (
    <Reportable data={DATA} isVisibleReporter>
      {(node) => <button type="button" aria-label="我的会员" className={css.user} onClick={node.onTap(open)} />}
    </Reportable>
  );
}
