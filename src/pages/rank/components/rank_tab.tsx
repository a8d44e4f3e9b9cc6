/*
 * Loads the ranks of a place and keeps track of which are open. Both ways to change the selection,
 * a tap on a name and a switch of period inside a page, end in the select function of Ranks, which
 * notes the period, moves the selection and opens a page if there is none yet. Opened pages stay
 * in the list, and only the selected one is shown.
 */
import { Fragment, use, useLayoutEffect, useRef, useState } from "react";
import { center } from "#components/scroller/center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Rank } from "#pages/book_store/services/models/rank.ts";
import { Kept } from "#toolkit/kept.tsx";
import { firstSelection, loadRanks, type RankPlace, type Selection } from "../services/ranks.ts";
import { LastSeen } from "./last_seen.ts";
import { LoadedRanks } from "./loaded_ranks.tsx";
import { RankPage } from "./rank_page.tsx";
import css from "./rank_tab.module.css";

/** The ranks of a tag: their names at the left, the books of one of them beside. */
export const RankTab = (place: RankPlace) => (
  <LoadedRanks load={() => loadRanks(place)}>{(ranks) => <Ranks place={place} ranks={ranks} />}</LoadedRanks>
);

/**
 * Compares objects, not ids: selections must be built from the loaded ranks and their periods, as
 * a copy with equal ids would open a second page.
 */
const isSame = (a: Selection, b: Selection) => a.rank === b.rank && a.period === b.period;

function Ranks({ place, ranks }: { place: RankPlace; ranks: readonly Rank[] }) {
  const lastSeen = use(LastSeen);
  // Read once, when the ranks first appear. Pages that write to LastSeen later do not move the
  // selection here.
  const [selected, setSelected] = useState(() => firstSelection(ranks, lastSeen));
  /** Every rank and period that was selected keeps its list. */
  const [opened, setOpened] = useState([selected]);
  // The period last chosen for each rank. Only handlers read it after the first render, so a ref
  // is enough.
  const periods = useRef(new Map([[selected.rank, selected.period]]));
  const select = (selection: Selection) => {
    periods.current.set(selection.rank, selection.period);
    setSelected(selection);
    // Pages are only appended, so their index is a stable key. Going from one period to a second
    // and back opens two pages, not three.
    setOpened((opened) => (opened.some((other) => isSame(other, selection)) ? opened : [...opened, selection]));
  };
  // A rank returns in the period it was left in. One not visited yet starts with its first period,
  // or with undefined if it has none.
  const selectRank = (rank: Rank) => select({ rank, period: periods.current.get(rank) ?? rank.periodList[0] });
  return (
    <div className={css.tab}>
      <RankNames place={place} ranks={ranks} selected={selected.rank} onSelect={selectRank} />
      <div className={css.pages}>
        {opened.map((selection, i) => (
          <Kept key={i} isShown={isSame(selection, selected)}>
            <RankPage place={place} {...selection} onSelect={select} />
          </Kept>
        ))}
      </div>
    </div>
  );
}

interface RankNamesProps {
  place: RankPlace;
  ranks: readonly Rank[];
  selected: Rank;
  onSelect: (rank: Rank) => void;
}

function RankNames({ place: { tagId, subTagId }, ranks, selected, onSelect }: RankNamesProps) {
  const dataOf = ({ rankId }: Rank) => {
    const element = { element: "tabname", elementType: "rankname", elementId: rankId };
    return new ReportableData({ pageType: tagId, pageId: subTagId || tagId, ...element });
  };
  const names = useRef<HTMLElement>(null);
  // Runs before the first paint, so the column does not visibly jump, and only on mount, so later
  // taps leave its scroll position alone. The query finds a name because the selected rank is one
  // of these.
  useLayoutEffect(() => {
    const name = names.current!.querySelector<HTMLElement>("[aria-current=true]")!;
    center(names.current!, name, "instant"); // the chosen name may be the last of many
  }, []);
  return (
    <nav ref={names} className={css.names}>
      {ranks.map((rank, i) => {
        // A line separates neighbours of different groups: groups 1, 1, 2 get one before the third
        // name. The first name has no neighbour before it and gets none.
        const group = ranks[i - 1]?.groupId;
        return (
          <Fragment key={rank.rankId}>
            {group !== undefined && group !== rank.groupId && <hr className={css.divider} />}
            <Reportable data={dataOf(rank)}>
              {(node) => (
                <button
                  type="button"
                  className={css.name}
                  aria-current={rank === selected}
                  onClick={node.onTap(() => onSelect(rank))}
                >
                  {rank.rankName}
                </button>
              )}
            </Reportable>
          </Fragment>
        );
      })}
      <hr className={css.divider} />
    </nav>
  );
}
