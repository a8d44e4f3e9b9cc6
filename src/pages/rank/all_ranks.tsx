/*
 * Loads the kinds of ranks and shows them in levels: one kind at a time, its tags as tabs, and
 * under a tag either its sub-tags or the ranks themselves. What the page was opened for travels
 * two ways. The kind, tag and sub-tag go down as props and choose the first tabs, while the rank
 * and period go into one mutable object in the LastSeen context, which a rank page overwrites when
 * it becomes visible.
 */
import { type ReactNode, useState } from "react";
import { StatusBar, ZqHeaderBackButton } from "#components/header/header.tsx";
import { ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { OperationTagType, RankTag } from "#pages/book_store/services/models/rank.ts";
import { Kept } from "#toolkit/kept.tsx";
import css from "./all_ranks.module.css";
import { LastSeen } from "./components/last_seen.ts";
import { LoadedRanks } from "./components/loaded_ranks.tsx";
import { RankTab } from "./components/rank_tab.tsx";
import { SubTags } from "./components/sub_tags.tsx";
import { loadTypes, type Seen } from "./services/ranks.ts";

export interface AllRanksProps {
  /** The kind, tag, sub-tag, rank and period to show first. */
  bookType?: string;
  tagId?: string;
  subTagId?: string;
  rankId?: string;
  periodId?: number;
}

/** All ranks: their kinds, the tags of each, the ranks of a tag. */
export function AllRanks({ rankId, periodId, ...start }: AllRanksProps) {
  // State without a setter, kept for its stable identity: pages write into this object in place,
  // and a new one on a later render would lose what they wrote.
  const [lastSeen] = useState<Seen>({ rankId, periodId });
  return (
    <div className={css.screen}>
      <StatusBar type="dark" />
      <LastSeen value={lastSeen}>
        <LoadedRanks load={loadTypes}>{(types) => types.length > 0 && <Types types={types} {...start} />}</LoadedRanks>
      </LastSeen>
      <div className={css.back}>
        <ZqHeaderBackButton />
      </div>
    </div>
  );
}

interface TypesProps extends Pick<AllRanksProps, "bookType" | "tagId" | "subTagId"> {
  types: readonly OperationTagType[];
}

/** One kind of ranks at a time; a button leads on to the next. Each kind keeps its place. */
function Types({ types, bookType, ...start }: TypesProps) {
  // An unknown or missing kind gives -1, which is raised to 0. That place exists, because AllRanks
  // renders this only for a list that is not empty.
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      types.findIndex(({ value }) => value === bookType),
    ),
  );
  const [shown, setShown] = useState([index]);
  // Wraps around: with three kinds, place 2 leads to (2 + 1) % 3 = 0.
  const next = (index + 1) % types.length;
  const switchOn = () => {
    setIndex(next);
    // A second round must not add a place again, since places serve as keys below.
    setShown((shown) => (shown.includes(next) ? shown : [...shown, next]));
  };
  // With a single kind the next one would be the same, so there is no button.
  const trailing = types.length > 1 && (
    <button type="button" className={css.switch} onClick={switchOn}>
      {types[next]!.name}
    </button>
  );
  return (
    <div className={css.types}>
      {shown.map((place) => (
        <Kept key={place} isShown={place === index}>
          <Tags type={types[place]!} trailing={trailing} {...start} />
        </Kept>
      ))}
    </div>
  );
}

interface TagsProps {
  type: OperationTagType;
  /** Stands beside their bar. */
  trailing: ReactNode;
  tagId?: string;
  subTagId?: string;
}

const THEME = { padding: `0 0 0 ${ppx(40)}` };

/**
 * Each kind gets the same start ids, so one that lacks the tag opens its first tab.
 */
function Tags({ type: { value = "", tagList }, trailing, tagId: startTag, subTagId }: TagsProps) {
  // The start sub-tag goes only to the tag it was given with.
  const sceneOf = ({ tagId = "", subTagList }: RankTag) =>
    subTagList.length ? (
      <SubTags bookType={value} tagId={tagId} tags={subTagList} start={tagId === startTag ? subTagId : undefined} />
    ) : (
      <RankTab bookType={value} tagId={tagId} />
    );
  return (
    <ScrollableTabifyTabs
      theme={THEME}
      barBuilder={(bar) => (
        <div className={css.bar}>
          {bar}
          {trailing}
        </div>
      )}
      initialIndex={Math.max(
        0,
        tagList.findIndex(({ tagId }) => tagId === startTag),
      )}
      tabs={tagList.map((tag) => ({ title: tag.tagName, scene: sceneOf(tag) }))}
    />
  );
}
