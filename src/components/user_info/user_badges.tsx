import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { ExpBadge } from "#components/level/exp_badge.tsx";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { User, UserFields } from "./user.ts";

const HEIGHT = 18;

/** The picture of a membership and how much wider than high it is; nothing while the configuration is not there. */
function membershipOf({ memberType, isYearMember }: User) {
  const config = ConfigResource.membership;
  if (memberType === 1 && config?.oldNormalMembershipImg && config.oldYearMembershipImg)
    return {
      src: isYearMember === 1 ? config.oldYearMembershipImg : config.oldNormalMembershipImg,
      ratio: config.oldMembershipImgRatio,
    };
  if (memberType !== 3 || !config?.normalMembershipImg || !config.yearMembershipImg) return;
  return isYearMember === 1
    ? { src: config.yearMembershipImg, ratio: config.yearMembershipImgRatio }
    : { src: config.normalMembershipImg, ratio: config.normalMembershipImgRatio };
}

/** The marks beside a name. Authors show no levels. */
export const UserBadges = observer(function UserBadges({ user, fields }: { user: User; fields: UserFields }) {
  const { expLevel = 0, fansLevel = 0 } = user;
  const isAuthor = user.isAuthor === 1;
  const membership = fields.membership ? membershipOf(user) : undefined;
  const fanBadge = fields.fansLevel && !isAuthor ? ConfigResource.fanslevel?.[fansLevel - 1]?.fanslevelImg : undefined;
  const height = ppx(HEIGHT);
  return (
    <>
      {isAuthor && (fields.author || fields.authorwords) && (
        <ZqImage src="resources/imgs/write_mark.png" width={ppx(40)} height={height} />
      )}
      {membership && <ZqImage src={membership.src} width={ppx(HEIGHT * (membership.ratio ?? 1))} height={height} />}
      {fields.expLevel && !isAuthor && expLevel > 0 && <ExpBadge level={expLevel} />}
      {fanBadge && <ZqImage src={fanBadge} width={ppx(28)} height={height} />}
    </>
  );
});
