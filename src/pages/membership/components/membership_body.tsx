import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ZqImage } from "#components/image/image.tsx";
import { useFollowScroll } from "#components/scroller/follow_scroll.ts";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { memberApi } from "../services/api.ts";
import { membershipStore } from "../services/membership_store.ts";
import type { Offers } from "../services/offers.ts";
import { MembershipBanner } from "./banner.tsx";
import { BooksCard } from "./books_card.tsx";
import { BuyCard } from "./buy_card.tsx";
import { ContractLink } from "./contract_link.tsx";
import { prepareDetainment } from "./keep_from_leaving.tsx";
import css from "./membership_body.module.css";
import { Provision } from "./provision.tsx";
import { TitleShow } from "./title_show.tsx";

/** So far readers scroll until the card's name is gone, in pixels: it would show through the offers that cover it. */
const WAY = 120;

interface MembershipBodyProps {
  origin: string;
  offers: Offers;
  /** Absent while the app has not said. */
  isLoggedIn?: boolean;
}

export const MembershipBody = observer(function MembershipBody({ origin, offers, isLoggedIn }: MembershipBodyProps) {
  const books = useOfReader(async () => (await memberApi.getUpgradeMemberBooks()).data);
  const { adList } = membershipStore.info!;
  const member = membershipStore.member!;
  const look = member.isYearMembership ? "year" : "normal";
  const picture = usePictureUrl(
    look === "year" ? "/boss/8514_upgraded_membership_year_bg.png" : "/boss/4061_upgraded_membership_normal_bg.png",
  );
  const scene = useRef<HTMLDivElement>(null);
  useFollowScroll(({ scrollTop }) => {
    const gone = Math.min(1, Math.max(0, scrollTop / WAY));
    scene.current!.style.setProperty("--gone", String(gone));
    scene.current!.inert = gone === 1; // or fingers would still find its button, between the offers
  });
  useEffect(prepareDetainment, []);
  return (
    <div className={css.body}>
      <div ref={scene} className={css.scene}>
        <ZqImage className={css.background} src={picture} />
        <TitleShow member={member} isLoggedIn={isLoggedIn} />
        <ZqImage
          className={css.bird}
          src={`resources/imgs/upgraded_membership_${look}_bird.png`}
          width={ppx(140)}
          height={ppx(140)}
        />
      </div>
      <BuyCard origin={origin} offers={offers} />
      <ContractLink origin={origin} />
      <Provision isAgreed={offers.isAgreed} onChange={(isAgreed) => offers.agree(isAgreed)} />
      <MembershipBanner ads={adList} />
      {books && <BooksCard {...books} />}
    </div>
  );
});
