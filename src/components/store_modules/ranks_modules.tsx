import type { BookFields } from "#components/book_item/book_fields.ts";
import { BookItemsCol2, BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { BookItemsRankSimple, BookItemsRankTop1Col1 } from "#components/book_item/rank_book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { readFields, type SectionNames } from "./books_module.tsx";
import { RankRecord } from "./models/rank_record.ts";
import { RankButtons } from "./rank_buttons.tsx";
import { RankTabs } from "./rank_tabs.tsx";
import css from "./ranks_modules.module.css";

interface RanksProps extends SectionNames {
  ranks: readonly RankRecord[];
}

interface RanksOptions extends SectionNames {
  /** As the service sends them. */
  items: readonly unknown[];
}

/** So many books fill the page of a tab with covers. */
const SHOWN = 8;

const dataOf = ({ rankName }: RankRecord, { module, blockId }: SectionNames) =>
  new ReportableData({ module, extend1: { rankname: rankName, blockId } });

/** All ranks at once, two beside each other. */
export const RanksExpandedModule = ({ ranks, ...names }: RanksProps) => (
  <Grid columns={2} separator={BookItemsRankTop1Col1.itemDivider}>
    {ranks.map((rank, i) => (
      <div key={i}>
        <ReportableBooks data={dataOf(rank, names)}>
          <BookItemsRankTop1Col1 rankName={rank.rankName} items={rank.items} />
        </ReportableBooks>
      </div>
    ))}
  </Grid>
);

RanksExpandedModule.build = ({ items, blockId = "", module }: RanksOptions) => (
  <RanksExpandedModule blockId={blockId} module={module} ranks={RankRecord.readAll(items)} />
);

/** A tab of numbered names for each rank. */
export const RanksTabifySimpleModule = ({ ranks, ...names }: RanksProps) => (
  <div className={css.simple}>
    <RankTabs ranks={ranks}>
      {(rank) => (
        <ReportableBooks data={dataOf(rank, names)}>
          <BookItemsRankSimple items={rank.items} />
        </ReportableBooks>
      )}
    </RankTabs>
  </div>
);

RanksTabifySimpleModule.build = ({ items, blockId = "", module }: RanksOptions) => (
  <RanksTabifySimpleModule blockId={blockId} module={module} ranks={RankRecord.readAll(items)} />
);

/** A tab of small covers with texts for each rank. */
export const RanksTabifyCol2Module = ({ ranks, module, fields }: RanksProps & { fields?: BookFields }) => (
  <div className={css.col2}>
    <RankTabs ranks={ranks}>
      {(rank) => (
        <ReportableBooks data={dataOf(rank, { module })}>
          <BookItemsCol2 items={rank.items} fields={fields} isNumbered />
        </ReportableBooks>
      )}
    </RankTabs>
  </div>
);

RanksTabifyCol2Module.build = ({ items, module, fields }: RanksOptions & { fields?: string }) => {
  return (
    <RanksTabifyCol2Module module={module} ranks={RankRecord.withFirst(SHOWN, items)} fields={readFields(fields)} />
  );
};

/** A tab of covers for each rank, with the ways to more of it. */
export const RanksTabifyCol4Module = ({ ranks, module }: RanksProps) => (
  <div className={css.col4}>
    <RankTabs ranks={ranks}>
      {(rank) => (
        <Reportable data={dataOf(rank, { module })}>
          <ReportableBooks>
            <BookItemsCol4 items={rank.items} fields={{ authorName: true, rankTag: true }} />
          </ReportableBooks>
          <RankButtons buttons={rank.extraButtons} />
        </Reportable>
      )}
    </RankTabs>
  </div>
);

RanksTabifyCol4Module.build = ({ items, module }: RanksOptions) => (
  <RanksTabifyCol4Module module={module} ranks={RankRecord.withFirst(SHOWN, items)} />
);
