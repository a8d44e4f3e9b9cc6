import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Application } from "#core/application.ts";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Storage } from "#core/storage/storage.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { membershipStore } from "../services/membership_store.ts";
import { BenefitCell } from "../shared/benefit_cell.tsx";
import { BenefitDialog, type BenefitName } from "../shared/benefit_dialog.tsx";
import css from "./benefits.module.css";

interface Benefit {
  title: string;
  desc: string;
  image: string;
  reportElement?: string;
  /** New until the reader has seen it: which of the two marks. */
  news?: "coin" | "benefits";
  /** Where a tap leads while the benefits' own page has nothing to show. */
  url?: string;
  dialog?: BenefitName;
}

const BENEFITS: readonly Benefit[] = [
  {
    title: "女生完结",
    desc: "全场免费",
    image: "finished_benefit",
    reportElement: "finishbook",
    url: "/store/finished",
  },
  {
    title: "精品连载书",
    desc: "免费(除新章节)",
    image: "best_benefit",
    reportElement: "selectedserial",
    url: "/store/member-serial",
  },
  { title: "其他书籍", desc: "75折优惠", image: "serial_benefit", reportElement: "serialize", dialog: "serial" },
  { title: "墨柚币", desc: "每日5枚", image: "zqcoin_benefit", news: "coin" },
  {
    title: "月票",
    desc: "每月1张",
    image: "ticket_benefit",
    reportElement: "basemonthticket",
    news: "benefits",
    dialog: "ticket",
  },
  {
    title: "专属装扮",
    desc: "持续更新",
    image: "decorate_benefit",
    reportElement: "capacity",
    url: "/decorate?vipAnchor=pendant",
  },
  {
    title: "红豆",
    desc: "每日2个",
    image: "bean_benefit_normal",
    reportElement: "baseredbean",
    news: "benefits",
    dialog: "bean",
  },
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
    void Promise.all([Storage.getItem(benefits), Storage.getItem(coin)]).then(([seen, seenCoin]) =>
      setNews({ benefits: seen !== true, coin: seenCoin?.zqcoin !== true }),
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
  const news = useNews(membershipStore.member?.userId);
  const open = ({ url, dialog }: Benefit, place: number) => {
    const hasPage = !!ConfigResource.membershipBenefit?.length;
    if (hasPage) onAct();
    if (!hasPage && url) return void Application.router.navigateTo(context, url);
    if (!hasPage && dialog)
      return void Modal.dialog(() => <BenefitDialog name={dialog} />, context, { closeable: true });
    const address = `/upgraded/membership/benefit?pageType=${place}&origin=membership`;
    void Application.router.navigateTo(context, address);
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
