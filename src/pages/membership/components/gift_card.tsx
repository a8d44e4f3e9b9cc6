import { ZqImage } from "#components/image/image.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Gift } from "../services/models/membership_info.ts";
import css from "./gift_card.module.css";

/** The kinds of reward that come with an offer. */
const proBenefitGiftMap: Record<string, { name: string; picture: string }> = {
  1: { name: "墨柚币", picture: "zqcoin_benefit" },
  2: { name: "畅读券", picture: "readall_benefit" },
  5: { name: "月票", picture: "ticket_benefit" },
};

/** What comes with the chosen offer. */
export const GiftCard = ({ gift, onClose }: { gift: Gift; onClose: () => void }) => (
  <div className={css.card}>
    <p className={css.title}>
      {gift.giftDesc}
      <button type="button" aria-label="关闭" onClick={onClose}>
        <SvgIcon name="resources/icons/membership_gift_close.svg" width={ppx(10)} />
      </button>
    </p>
    <ul className={css.rewards}>
      {gift.rewardList.map(({ prizeType, name }, i) => {
        const kind = proBenefitGiftMap[String(prizeType)];
        return (
          <li key={i}>
            <ZqImage
              src={kind && `resources/imgs/upgraded_membership_${kind.picture}.png`}
              width={ppx(56)}
              height={ppx(56)}
            />
            <span>
              {kind?.name ?? "\u200b"}
              <small>{name}</small>
            </span>
          </li>
        );
      })}
    </ul>
  </div>
);
