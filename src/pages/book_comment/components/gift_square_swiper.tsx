import { Avatar } from "#components/avatar/avatar.tsx";
import { Carousel } from "#components/swiper/carousel.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { BookGift } from "../services/models.ts";
import css from "./gift_square_swiper.module.css";

const DATA = new ReportableData({ element: "giftrank" });
/** The strip holds so many gifts: nobody waits for more to pass, and each costs a slide. */
const MOST = 50;

/** The newest gifts of a book, one at a time. It leads to all of them. */
export function GiftSquareSwiper({ gifts, bookId }: { gifts: readonly BookGift[]; bookId: string }) {
  const navigate = useNavigate();
  const open = () => navigate(`/book/${bookId}/comments/giftwall`);
  return (
    <Reportable data={DATA} isVisibleReporter>
      {(node) => (
        <button type="button" className={css.strip} onClick={node.onTap(open)}>
          <Carousel axis="y">
            {gifts.slice(0, MOST).map(({ avatar, nickName = "", comment = "" }, i) => (
              <span key={i} className={css.gift}>
                <Avatar size={24} avatarUrl={avatar} />
                <span className={css.text}>{`${nickName} ${comment}`}</span>
                <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
              </span>
            ))}
          </Carousel>
        </button>
      )}
    </Reportable>
  );
}
