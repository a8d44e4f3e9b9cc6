import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { flag, map } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { membershipStore } from "../services/membership_store.ts";
import { BenefitCell } from "../shared/benefit_cell.tsx";
import { type Benefit, memberBenefits, openBenefit } from "../shared/benefits.tsx";
import css from "./benefits.module.css";

interface ShownBenefit extends Benefit {
  /** New until the reader has seen it: which of the two marks. */
  news?: "coin" | "benefits";
  /** Reports also tell that it was seen. */
  tellsSight?: boolean;
}

const BENEFITS: readonly ShownBenefit[] = [
  memberBenefits.finished,
  { ...memberBenefits.serials, title: "精品连载书", desc: "免费(除新章节)" },
  { ...memberBenefits.others, desc: "75折优惠" },
  { title: "墨柚币", desc: "每日5枚", image: "zqcoin_benefit", news: "coin" },
  { ...memberBenefits.ticket, news: "benefits" },
  { ...memberBenefits.decorations, tellsSight: true },
  { ...memberBenefits.beans, news: "benefits", tellsSight: true },
];
const YEAR_BENEFITS: readonly Benefit[] = [
  { title: "红豆", desc: "100个/月", image: "bean_benefit", reportElement: "redbean", dialog: "yearBean" },
  { title: "昵称", desc: "改1次/月", image: "nickname_benefit", reportElement: "nickname", dialog: "nickname" },
  { title: "换肤", desc: "专享皮肤", image: "bg_benefit", reportElement: "skin", url: "/decorate?vipAnchor=theme" },
  {
    title: "昵称变色",
    desc: "会员昵称变色",
    image: "namecolor_benefit",
    reportElement: "nicknamecolor",
    dialog: "nicknameColor",
  },
];

/** Which benefits are new to the reader. They have seen them once they leave. */
function useNews(userId = "") {
  const [news, setNews] = useState({ coin: false, benefits: false });
  useEffect(() => {
    const [benefits, coin] = [`benefitIsNewTip${userId}`, `newBenefitTip${userId}`];
    void Promise.all([Storage.getIfReady(benefits, flag), Storage.getIfReady(coin, map)]).then(([seen, seenCoin]) =>
      setNews({ benefits: !seen, coin: seenCoin?.zqcoin !== true }),
    );
    return () => {
      void Storage.setItem(benefits, true);
      void Storage.setItem(coin, { zqcoin: true });
    };
  }, [userId]);
  return news;
}

/** What the membership brings, and what a year of it brings besides. `onAct`: the reader is interested. */
export const Benefits = observer(function Benefits({ onAct }: { onAct: () => void }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const news = useNews(membershipStore.member?.userId);
  /** The benefits' own page explains them all, when it has something to show. */
  const open = (benefit: Benefit, place: number) => {
    const hasPage = !!ConfigResource.membershipBenefit?.length;
    if (hasPage) onAct();
    else if (benefit.url || benefit.dialog) return openBenefit(context, benefit);
    const address = `/upgraded/membership/benefit?pageType=${place}&origin=membership`;
    navigate(address);
  };
  return (
    <>
      <div className={css.strip}>
        {BENEFITS.map(({ news: kind, url, dialog, ...benefit }, i) => (
          <BenefitCell
            key={benefit.title}
            {...benefit}
            showNewTip={kind && news[kind]}
            onTap={() => open({ url, dialog, ...benefit }, i)}
          />
        ))}
      </div>
      <p className={css.divider}>年卡额外享</p>
      <div className={css.year}>
        {YEAR_BENEFITS.map(({ url, dialog, ...benefit }, i) => (
          <BenefitCell
            key={benefit.title}
            {...benefit}
            imageHeight={40}
            onTap={() => open({ url, dialog, ...benefit }, BENEFITS.length + i)}
          />
        ))}
      </div>
    </>
  );
});
