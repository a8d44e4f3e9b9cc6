import type { ReactNode } from "react";
import texts from "#components/book_item/texts.module.css";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { Application } from "#core/application.ts";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { SearchRichText } from "../search_rich_text.tsx";
import css from "./cards.module.css";

interface CardFrameProps {
  url?: string;
  data: ReportableData;
  className?: string;
  /** Holds an `ItemName`. */
  children: ReactNode;
}

/** A card that leads to a page wherever it is tapped, but for the books and buttons in it, and reports. */
export function CardFrame({ url, data, ...area }: CardFrameProps) {
  const context = usePageContext();
  const open = () => void (url && Application.router.navigateTo(context, url));
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => <TapArea {...area} onTap={node.onTap(open)} />}
    </Reportable>
  );
}

/** The name in a card. It stands out where it is the keyword: without one as a whole. */
export const ItemName = ({ name, keyword }: { name: string; keyword?: string }) => (
  <TapName className={`${texts.text16} ${keyword ? "" : css.whole}`}>
    <SearchRichText text={name} keyword={keyword} />
  </TapName>
);

/** What the card is. */
export const ItemLabel = ({ text }: { text: string }) => <span className={css.label}>{text}</span>;

/** Says that a tap on the card leads to more. */
export const ItemLink = ({ text = "", isLarge }: { text?: string; isLarge?: boolean }) => (
  <span className={`${css.link} ${isLarge ? css.large : ""}`}>
    {text}
    <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
  </span>
);

/** Up to two lines about it; nothing when there is nothing to say. */
export const ItemInfo = ({ text }: { text: string }) =>
  text && <p className={`${texts.text12} ${texts.upTo2} ${css.info}`}>{text}</p>;
