import { observer } from "mobx-react-lite";
import css from "./membership_card.module.css";
import { MembershipInfo, memberColors } from "./membership_info.ts";

/** The membership's colours behind the header, which run out into the page. */
export const MembershipBackground = observer(function MembershipBackground() {
  return <div className={css.background} style={memberColors(MembershipInfo.instance)} />;
});
