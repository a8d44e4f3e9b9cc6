/*
 * Draws one cell for each kind of decoration, for the shop's tabs and the recommendations alike.
 * The items differ in picture, style and what they report, and hand these to Cell, which puts a
 * button inside a Reportable. What a tap does is left to the caller through onTap. Pendants alone
 * read the wardrobe while they draw, hence their observer.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { type Background, type Bgc, type Emoji, isHad, type Pendant, type Theme } from "../services/decorations.ts";
import { elements } from "../services/reports.ts";
import { wardrobe } from "../services/wardrobe.ts";
import css from "./item_cells.module.css";

interface CellProps {
  className?: string;
  data: ReportableData;
  /** Says whether it is the chosen one, where one can be. */
  isSelected?: boolean;
  onTap: () => void;
  children: ReactNode;
}

/**
 * Without isSelected React leaves aria-pressed out, so a cell that cannot be chosen is not
 * announced as a toggle.
 */
const Cell = ({ className, data, isSelected, onTap, children }: CellProps) => (
  <Reportable data={data} isVisibleReporter>
    <button type="button" className={`${css.cell} ${className}`} aria-pressed={isSelected} onClick={onTap}>
      {children}
    </button>
  </Reportable>
);

/** What it is called, and a word on it. */
const Words = ({ name, remark }: { name: string; remark: string }) => (
  <>
    <span className={css.name}>{name}</span>
    <span className={css.remark}>{remark}</span>
  </>
);

/**
 * An empty label is returned as it is, and React draws nothing for an empty string.
 */
const Tag = ({ label }: { label: string }) => label && <CornerTag text={label} radius={2} />;

/** On a picture that opens a preview. */
const Viewable = () => (
  <span className={css.viewable}>
    <svg viewBox="0 0 14 10" aria-hidden="true">
      <path d="M7 0C3.7 0 1.1 2 0 5c1.1 3 3.7 5 7 5s5.9-2 7-5C12.9 2 10.3 0 7 0Zm0 8.3A3.3 3.3 0 1 1 7 1.7a3.3 3.3 0 0 1 0 6.6ZM7 7a2 2 0 1 0 0-4 2 2 0 0 0 0 4Z" />
    </svg>
  </span>
);

/**
 * What is not the item goes on to Cell by spreading, so a property added here reaches Cell without
 * further changes.
 */
interface WornItemProps<Item> {
  item: Item;
  isSelected?: boolean;
  onTap: () => void;
}

export const PendantItem = observer(function PendantItem({ item, ...cell }: WornItemProps<Pendant>) {
  const status = wardrobe.statusOf("pendant", item);
  // Ownership comes from the wardrobe's status for the item, not from the item alone, and is
  // reported as a number: 1 if the reader has it, else 0.
  const usufruct = isHad(status) ? 1 : 0;
  const data = new ReportableData({ element: elements.pendant, elementId: item.id, extend1: { usufruct } });
  return (
    <Cell className={css.pendant} data={data} {...cell}>
      <ZqImage src={item.displayImgUrl} className={css.frame} />
      <Words {...item} />
      <Tag {...item} />
    </Cell>
  );
});

export const BgcItem = ({ item, ...cell }: WornItemProps<Bgc>) => (
  <Cell className={css.bgc} data={new ReportableData({ element: elements.bgc, elementId: item.id })} {...cell}>
    <ZqImage src={item.displayImgUrl} fit="contain" className={css.ornament} />
    <Words {...item} />
    <Tag {...item} />
  </Cell>
);

/**
 * The tag and the eye stand inside the picture's span here, while ThemeItem has them directly in
 * the cell.
 */
export const BackgroundItem = ({ item, onTap }: { item: Background; onTap: () => void }) => (
  <Cell data={new ReportableData({ element: elements.background, elementId: item.id })} onTap={onTap}>
    <span className={css.picture}>
      <ZqImage src={item.displayImgUrl} className={css.paper} />
      <Tag {...item} />
      <Viewable />
    </span>
    <Words {...item} />
  </Cell>
);

/**
 * The class list is built from conditions, and filter(Boolean) drops those that fail. With
 * applyMode 2 and an empty label, theme and dark remain; with another mode and a label, theme and
 * tagged.
 */
export const ThemeItem = ({ item, onTap }: { item: Theme; onTap: () => void }) => (
  <Cell
    className={[css.theme, item.applyMode === 2 && css.dark, item.label && css.tagged].filter(Boolean).join(" ")}
    data={new ReportableData({ element: elements.theme, elementId: item.id })}
    onTap={onTap}
  >
    <ZqImage src={item.displayImgUrl} className={css.banner} />
    <Words {...item} />
    <Tag {...item} />
    <Viewable />
  </Cell>
);

/**
 * Packs are known by packageId, not by id as the other kinds are, and their report names its page
 * itself.
 */
export const EmojiItem = ({ item, onTap }: { item: Emoji; onTap: () => void }) => (
  <Cell
    data={new ReportableData({ page: "dressup", element: elements.emoji, elementId: item.packageId })}
    onTap={onTap}
  >
    <span className={css.picture}>
      <ZqImage src={item.imgUrl} className={css.pack} />
      <Tag {...item} />
    </span>
    <Words {...item} />
  </Cell>
);
