/*
 * Shows a reader's medals three to a row, under a line with their total. useScrollerList fetches
 * the pages through api.getBadgeInfo, rowsOf cuts the items into rows, and LazyList draws one Grid
 * for a row: seven medals make rows of 3, 3 and 1. A tap hands the medal to openMedal together
 * with the page's context.
 */
import { Grid } from "#components/grid/grid.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { openMedal } from "#components/medal_dialog/medal_dialog.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./medals.module.css";
import { api } from "./services/api.ts";
import { rowsOf } from "./services/rows.ts";

/** The medals of a reader. */
export default function Medals({ userId }: { userId: string }) {
  const context = usePageContext();
  // `first` is what the count is drawn from, so no count shows until there is a first page. Its
  // total comes from the service and not from the items loaded so far.
  const { frame, items, first } = useScrollerList(({ pageIndex }) => api.getBadgeInfo(userId, pageIndex), {
    // The medal model has no id of its own, so badgeLogo tells one medal from another.
    idOf: (medal) => medal.badgeLogo,
    isTimed: true,
  });
  return (
    <Page title="TA的勋章">
      <div className={css.wall}>
        {first && (
          <p className={css.count}>
            <span>{first.total}</span>枚
          </p>
        )}
        <Scroller {...frame} empty={ScrollerEmpty.normal("还未获得勋章")}>
          <LazyList items={rowsOf(items, 3)} itemSize={130}>
            {(medals, row) => (
              <Grid key={row} columns={3} itemWidth={ppx(74)}>
                {medals.map((medal, i) => (
                  <button
                    key={i}
                    type="button"
                    className={css.medal}
                    onClick={() =>
                      void openMedal(context, medal, undefined, { closeOnTapBackdrop: true, nameWeight: 500 })
                    }
                  >
                    <ZqImage className={css.picture} src={medal.coverUrl} fit="contain" />
                    <span className={css.name}>{medal.badgeName}</span>
                  </button>
                ))}
              </Grid>
            )}
          </LazyList>
        </Scroller>
      </div>
    </Page>
  );
}
