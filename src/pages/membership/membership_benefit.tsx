import { observer } from "mobx-react-lite";
import { type CSSProperties, type RefObject, useLayoutEffect, useRef, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { StatusBar, ZqHeaderBackButton } from "#components/header/header.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Page } from "#components/page/page.tsx";
import { ConfigResource } from "#core/cloud_config/config_resource.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { BenefitCard } from "./components/benefit_card.tsx";
import css from "./membership_benefit.module.css";

type Pager = "icons" | "cards";

/** How far a pager has come: 0 at its first page. A page may be half a pixel wider than `offsetWidth` says. */
function placeOf(pager: HTMLElement) {
  const page = pager.firstElementChild;
  return page ? pager.scrollLeft / page.getBoundingClientRect().width : 0;
}

function turnTo(pager: HTMLElement | null, place: number, behavior: ScrollBehavior = "smooth") {
  const page = pager?.firstElementChild as HTMLElement | null | undefined;
  if (page) pager!.scrollTo({ left: place * page.offsetWidth, behavior });
}

interface MembershipBenefitProps {
  /** The benefit to begin with. */
  pageType: number;
  /** "membership": the page that sells it lies below. */
  origin: string;
}

/** Explains the membership's benefits, one at a time: icons at the top and a card for each, which move together. */
export default observer(function MembershipBenefit({ pageType, origin }: MembershipBenefitProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const benefits = ConfigResource.membershipBenefitWithZqIcon ?? [];
  const { length } = benefits;
  const first = Math.max(0, Math.min(pageType, length - 1));
  const [chosen, setChosen] = useState<number>();
  const current = chosen ?? first;
  const icons = useRef<HTMLDivElement>(null);
  const cards = useRef<HTMLDivElement>(null);
  /** The pager that the reader moves. The other one passes pages on its way, which mean nothing. */
  const leader = useRef<Pager>(undefined);

  useLayoutEffect(() => {
    if (!length) return;
    icons.current!.style.setProperty("--place", String(first));
    turnTo(icons.current, first, "instant");
    turnTo(cards.current, first, "instant");
  }, [length, first]);
  // On a phone that turns, Chromium snaps again only when it is asked where a pager is.
  useLayoutEffect(() => {
    const pagers = [icons.current!, cards.current!];
    const sizes = new ResizeObserver(() => pagers.map(placeOf));
    for (const pager of pagers) sizes.observe(pager);
    return () => sizes.disconnect();
  }, []);

  const follow = (name: Pager, own: RefObject<HTMLDivElement | null>, other: RefObject<HTMLDivElement | null>) => {
    const turnBoth = (page: number) => {
      setChosen(page);
      turnTo(other.current, page);
    };
    const lead = () => {
      if (leader.current === name || !length) return;
      leader.current = name;
      turnBoth(Math.round(placeOf(own.current!))); // the other one may still be on its way elsewhere
    };
    return {
      ref: own,
      onPointerDown: lead,
      onWheel: lead,
      onScroll: () => {
        const place = placeOf(own.current!);
        if (name === "icons") own.current!.style.setProperty("--place", String(place));
        const page = Math.round(place);
        if (leader.current === name && page !== current) turnBoth(page);
      },
    };
  };
  const join = () => {
    if (origin === "membership") context.close();
    else navigate("/my/upgraded/membership");
  };
  const isYear = !!benefits[current]?.isYearMember;
  return (
    <Page
      backgroundColor="transparent"
      statusBarType={undefined}
      background={<StatusBar type="white" />}
      leading={<ZqHeaderBackButton color="var(--color6)" />}
      middle={<h1 className={css.title}>会员权益</h1>}
    >
      <div className={`${css.body} ${isYear ? css.year : ""}`}>
        <ZqImage className={css.flower} src="resources/imgs/membership_bg_flower.png" />
        <div className={css.icons} {...follow("icons", icons, cards)}>
          {benefits.map(({ icon, title }, i) => (
            <button
              key={i}
              type="button"
              className={css.icon}
              style={{ "--i": i } as CSSProperties}
              aria-current={i === current}
              aria-label={title}
              onClick={() => {
                leader.current = "icons"; // also without a finger, as a screen reader taps
                turnTo(icons.current, i);
              }}
            >
              <ZqImage src={icon} width={ppx(96)} height={ppx(96)} fit="contain" />
              <span>{title}</span>
            </button>
          ))}
        </div>
        <div className={css.cards} {...follow("cards", cards, icons)}>
          {benefits.map((benefit, i) => (
            <div key={i} className={css.card}>
              {/* Each brings a large picture. */}
              {Math.abs(i - current) < 2 && <BenefitCard benefit={benefit} />}
            </div>
          ))}
        </div>
        <div className={css.join}>
          <Button mode="linear" skin="primary" size="lg" width="100%" text="立即开通" onTap={join} />
        </div>
      </div>
    </Page>
  );
});
