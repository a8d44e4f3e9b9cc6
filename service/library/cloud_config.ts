/**
 * Holds the configuration that clients fetch by key: membership plates, fan levels and the list of
 * benefits. All of it is built once, when the module is loaded, from the names and text tables
 * here. A fan's level is the name's position plus 1, and three levels share a plate: level 4 gets
 * fan2, level 10 gets fan4.
 */
const FAN_NAMES = ["初见", "相识", "相知", "常客", "知音", "挚友", "铁粉", "守护", "真爱", "至尊"];

/** A benefit on each line: sign|title|subtitle|description|button|address. The membership page counts them in this order. */
const BENEFITS = `
完|女生完结|全场免费|女生频道的完结作品，会员期间全部免费阅读。|去看看|/store/finished
连|精品连载书|免费|精选连载作品免费阅读，最新章节除外。|去看看|/store/member-serial
折|其他书籍|75折优惠|其余连载作品订阅章节时享受75折。
币|墨柚币|每日5枚|会员每天可以领取5枚墨柚币。
票|月票|每月1张|每月赠送1张月票，投给喜欢的作品。
装|专属装扮|持续更新|会员专属头像挂件与评论背景，不断上新。|去装扮|/decorate?vipAnchor=pendant
豆|红豆|每日2个|每日签到额外赠送2个红豆。
`;
const YEAR_BENEFITS = `
豆|红豆|100个/月|年卡会员每月额外赠送100个红豆。
名|昵称|改1次/月|年卡会员每月可以免费修改1次昵称。
肤|换肤|专享皮肤|年卡会员可以使用专享皮肤。|去换肤|/decorate?vipAnchor=theme
色|昵称变色|会员昵称变色|年卡会员的昵称以专属颜色显示。
`;

/**
 * A line may end after its description: the button's text and address are then undefined and drop
 * out of the JSON. The empty defaults keep the text "undefined" out of the banner's query.
 */
const readBenefits = (lines: string, isYearMember: 0 | 1) =>
  lines
    .trim()
    .split("\n")
    .map((line) => {
      // The parts are told apart by position alone, so no text may contain a "|".
      const [sign, title = "", subTitle = "", desc, btnText, btnLink] = line.split("|");
      const words = new URLSearchParams({ title, note: subTitle, books: title });
      return {
        icon: `/pictures/medal/${sign}/${isYearMember ? "year" : "member"}`,
        imgUrl: `/pictures/banner/${isYearMember ? "silk" : "blossom"}/534x260?${words}`,
        ...{ title, subTitle, desc, btnText, btnLink, isYearMember },
      };
    });
/**
 * Members' benefits come before the yearly ones, and the position counts: a line added to the
 * first table moves all the yearly ones back. Two keys share this one array.
 */
const benefits = [...readBenefits(BENEFITS, 0), ...readBenefits(YEAR_BENEFITS, 1)];

/** The entries of the configuration by their keys. */
export const cloudConfig: Record<string, unknown> = {
  membership: {
    normalMembershipImg: "/pictures/plate/member/会员",
    yearMembershipImg: "/pictures/plate/year/年会员",
    oldNormalMembershipImg: "/pictures/plate/old/会员",
    oldYearMembershipImg: "/pictures/plate/old/年卡",
    normalMembershipImgRatio: "2",
    yearMembershipImgRatio: "2.6",
    oldMembershipImgRatio: "2",
  },
  fanslevel: FAN_NAMES.map((fansName, i) => ({
    fanslevel: i + 1,
    fansName,
    fanslevelImg: `/pictures/plate/fan${Math.ceil((i + 1) / 3)}/♥${i + 1}`,
  })),
  membershipBenefit: benefits,
  membershipBenefitWithZqIcon: benefits,
};
