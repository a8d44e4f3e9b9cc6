/*
 * Shows the suggestions for a typed keyword as rows, with the reader's own books folded behind a
 * button when there are several. Items that have no label are dropped first; the rest keep their
 * order. While folded, the second own book stays in the list merely to hold the place of the
 * button, and a tap on that brings back the full list. Each row reports itself and passes its item
 * to `onSelect`.
 */
import { useState } from "react";
import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { AssociationItem } from "../services/models.ts";
import { AssociationType } from "../services/suggest.ts";
import { KindIcon, labelOf, reportOf } from "./association_kinds.tsx";
import { Chevron } from "./chevron.tsx";
import css from "./search_association.module.css";
import { SearchRichText } from "./search_rich_text.tsx";

const isOwn = ({ type }: AssociationItem) => type === AssociationType.onShelf;

interface SearchAssociationProps {
  /** What the items are for. */
  keyword: string;
  items: readonly AssociationItem[];
  onSelect: (item: AssociationItem) => void;
}

/** What the reader may mean by what they have typed. Of their own books only the first shows until they want them all. */
export function SearchAssociation({ keyword, items, onSelect }: SearchAssociationProps) {
  // Goes only from false to true here; a new keyword does not fold the books again while the
  // component stays mounted.
  const [isExpanded, setExpanded] = useState(false);
  // Must come before any row is drawn, as reportOf throws for a type it doesn't know.
  const known = items.filter(labelOf);
  const own = known.filter(isOwn);
  // A single own book leaves nothing to hide, so no button is needed.
  const isFolded = !isExpanded && own.length > 1;
  // With own books A, B, C and a tag T this keeps A, B, T; B is drawn as the button, which counts
  // all 3. Items are compared by identity, so `own` must hold the same objects as `known`.
  const rows = isFolded ? known.filter((item) => !isOwn(item) || item === own[0] || item === own[1]) : known;
  return (
    <Reportable
      data={new ReportableData({ eventType: "P", page: "searchassociate", pageId: keyword })}
      isVisibleReporter
    >
      <Scroller>
        <div className={css.rows}>
          <LazyList items={rows} itemSize={52}>
            {(item) =>
              isFolded && item === own[1] ? (
                <button key="more" type="button" className={css.more} onClick={() => setExpanded(true)}>
                  展开全部{own.length}本书架作品
                  <Chevron />
                </button>
              ) : (
                <Row key={`${item.type}-${item.id}`} item={item} keyword={keyword} onSelect={onSelect} />
              )
            }
          </LazyList>
        </div>
      </Scroller>
    </Reportable>
  );
}

type RowProps = Pick<SearchAssociationProps, "keyword" | "onSelect"> & { item: AssociationItem };

/**
 * Expects an item that has a label. Type 7 gets a style of its own, as its label is the item's own
 * text and not a fixed short word.
 */
const Row = ({ item, keyword, onSelect }: RowProps) => (
  <Reportable data={reportOf(item)} isVisibleReporter>
    {(node) => (
      <button type="button" className={css.row} onClick={node.onTap(() => onSelect(item))}>
        <KindIcon item={item} />
        <span className={css.name}>
          <SearchRichText text={item.name} keyword={keyword} />
        </span>
        <span className={item.type === 7 ? css.longLabel : css.label}>{labelOf(item)}</span>
      </button>
    )}
  </Reportable>
);
