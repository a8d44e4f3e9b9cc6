import { BookCover } from "#components/book_cover/book_cover.tsx";
import { useCoverUrl } from "#components/book_cover/cover_address.ts";
import { keepColor } from "#components/book_item/api.ts";
import { toHexString } from "#components/colorful_view/colorful_utils.ts";
import { ColorfulView } from "#components/colorful_view/colorful_view.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { AnimationBook } from "./animation_book.tsx";
import type { Nav } from "./nav.ts";
import css from "./nav_col4.module.css";

const COVER_WIDTH = 45;

/** Entrances in the colours of the books that stand in them. */
export const NavCol4 = ({ items }: { items: readonly Nav[] }) => (
  <div className={css.row}>
    {items.map((nav, i) => (
      <Card key={i} nav={nav} index={i} />
    ))}
  </div>
);

function Card({ nav: { title, url, bookId, bookColor, isVip }, index }: { nav: Nav; index: number }) {
  const data = new ReportableData({ element: "navoperation", elementType: title, elementIndex: index });
  const cover = <BookCover bookId={bookId} width={COVER_WIDTH} radius={4} />;
  return (
    <ReportableLink url={url} data={data} className={css.entrance}>
      <ColorfulView
        url={useCoverUrl(bookId)}
        color={bookColor}
        radius={ppx(4)}
        className={css.card}
        onColor={({ color }) => keepColor(bookId!, toHexString(color))}
      >
        <span className={css.title}>{title}</span>
        {index ? (
          <span className={css.book}>{cover}</span>
        ) : (
          <AnimationBook className={css.book}>{cover}</AnimationBook>
        )}
        {isVip && <VipTag />}
      </ColorfulView>
    </ReportableLink>
  );
}

const VipTag = () => (
  <span className={css.vip}>
    <ZqImage src="resources/imgs/store.svg#member" width={ppx(11)} height={ppx(9)} />
    <ZqImage src="resources/imgs/store.svg#member-text" width={ppx(40)} height={ppx(10)} />
  </span>
);
