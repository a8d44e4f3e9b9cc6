/*
 * Fills the search page before anything is typed, with recommended words, the reader's history and
 * the hot searches. Each section shows only if it has content, and the history doesn't wait for
 * the recommendations. Chips and rows report themselves and hand their word to `onSearch`, while
 * the rank hands over its url instead. The first two sections fold to a few lines through
 * OverflowWrap; the hot searches stand in a grid of two columns.
 */
import { Grid } from "#components/grid/grid.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { HotSearch, SearchRecommendModelData } from "../services/models.ts";
import { Chip } from "./chip.tsx";
import { OverflowWrap } from "./overflow_wrap.tsx";
import css from "./search_recommend.module.css";

/**
 * Made once, since it depends on no prop: there is no keyword yet that could serve as a page id.
 */
const PAGE = new ReportableData({ eventType: "P", page: "searchhot" });
/** So many recommended words bear a flame. */
const BURNING = 2;

interface SearchRecommendProps {
  /** Absent: it is on its way. */
  recommend?: SearchRecommendModelData;
  /** What the reader has looked for, the newest first. */
  history: readonly string[];
  /**
   * Called with the word as it is shown, whether it comes from a recommendation, the history or
   * the hot searches.
   */
  onSearch: (keyword: string) => void;
  /**
   * Gets the url of the rank unchanged, query included.
   */
  onRankTap: (url: string) => void;
  /**
   * This component keeps no copy of the history, so the section goes away once the parent passes
   * an empty list.
   */
  onClearHistory: () => void;
}

/** What a reader finds who has typed nothing yet: words to look for, and a rank. */
export function SearchRecommend({ recommend, history, onSearch, onRankTap, onClearHistory }: SearchRecommendProps) {
  // Until `recommend` arrives both lists are empty and a spacer is drawn. A rank alone is enough
  // to show the first section. Without a rank, OverflowWrap must be given null: undefined would
  // make it add its unfold button. Words serve as React keys in `hot` and in the history, so
  // neither may hold a word twice.
  const { hot = [], rank, hotSearchs = [] } = recommend ?? {};
  return (
    <Reportable data={PAGE} isVisibleReporter>
      <div className={css.page}>
        {!recommend && <div className={css.room} />}
        {(hot.length > 0 || rank) && (
          <section>
            <h2 className={css.title}>为你推荐</h2>
            <div className={css.words}>
              <OverflowWrap overflowView={rank ? <RankChip url={rank} onTap={onRankTap} /> : null}>
                {hot.map((word, i) => (
                  <Chip
                    key={word}
                    report={["recommendwords", "keywords", word]}
                    icon={i < BURNING && <Flame />}
                    text={word}
                    isRecommended
                    onTap={() => onSearch(word)}
                  />
                ))}
              </OverflowWrap>
            </div>
          </section>
        )}
        {history.length > 0 && (
          <section>
            <div className={css.heading}>
              <h2 className={css.title}>搜索历史</h2>
              <button type="button" className={css.clear} onClick={onClearHistory}>
                清空
              </button>
            </div>
            <div className={css.words}>
              <OverflowWrap>
                {history.map((word) => (
                  <Chip
                    key={word}
                    report={["historywords", "keywords", word]}
                    text={word}
                    onTap={() => onSearch(word)}
                  />
                ))}
              </OverflowWrap>
            </div>
          </section>
        )}
        {hotSearchs.length > 0 && (
          <section>
            <h2 className={css.title}>热门搜索</h2>
            <Grid columns={2} separator={<div className={css.line} />} className={css.hot}>
              {hotSearchs.map((hotSearch, index) => (
                <HotRow key={index} hotSearch={hotSearch} index={index} onSearch={onSearch} />
              ))}
            </Grid>
          </section>
        )}
      </div>
    </Reportable>
  );
}

/**
 * Stands behind the recommended words that fit, and stays visible even if all of them do.
 */
function RankChip({ url, onTap }: { url: string; onTap: (url: string) => void }) {
  // The chip's text and the id for the report are both taken from the query of the url; without a
  // `rankName` the chip has an icon and no text.
  const { rankId, rankName = "" } = queryOf(url);
  return (
    <Chip
      report={["rank", "rankname", rankId]}
      icon={<Bookmark />}
      text={rankName}
      isRecommended
      onTap={() => onTap(url)}
    />
  );
}

type HotRowProps = Pick<SearchRecommendProps, "onSearch"> & { hotSearch: HotSearch; index: number };

/**
 * Draws one hot search. Its position is reported from 0, so the first row has index 0. An absent
 * or empty label draws no badge, and the label "荐" gets a style of its own.
 */
function HotRow({ hotSearch: { word, showLabel }, index, onSearch }: HotRowProps) {
  const data = new ReportableData({
    element: "hotwords",
    elementType: "keywords",
    elementId: word,
    elementIndex: index,
    extend1: { label: showLabel },
  });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button type="button" className={css.row} onClick={node.onTap(() => onSearch(word))}>
          <span className={css.word}>{word}</span>
          {showLabel && <span className={`${css.label} ${showLabel === "荐" ? css.advised : ""}`}>{showLabel}</span>}
        </button>
      )}
    </Reportable>
  );
}

/**
 * Takes its colour from the text around it and sets no size itself, so the stylesheet has to give
 * one. The same goes for the bookmark.
 */
const Flame = () => (
  <svg viewBox="0 0 8 10" fill="currentColor" aria-hidden="true">
    <path d="M4.4 0c.4 1.9 3.6 3.4 3.6 6.300C8 8.5 6.3 10 4 10S0 8.5 0 6.500C0 5 .8 4 1.6 3.300c.1.7.5 1.2 1 1.500C2.7 2.8 3.1 1 4.4 0z" />
  </svg>
);

const Bookmark = () => (
  <svg viewBox="0 0 8 10" fill="currentColor" aria-hidden="true">
    <path d="M1 0h6a1 1 0 0 1 1 1v9L4 7.3 0 10V1a1 1 0 0 1 1-1z" />
  </svg>
);
