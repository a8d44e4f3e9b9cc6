/*
 * Makes up 240 records, twenty to a month, and shows them in a sectioned list with the month as
 * header.
 */
import { RecordItem } from "#components/record_item/record_item.tsx";
import { Scroller } from "#components/scroller/scroller.tsx";
import { SliverSectionList } from "#components/section_list/sliver_section_list.tsx";
import { ppx } from "#packages/kt_ui/units.ts";

/**
 * Index 0 is 12月28日, 19 is 12月9日, 20 begins 11月28日 and 239 ends with 1月9日.
 */
const RECORDS = Array.from({ length: 240 }, (_, i) => ({ month: 12 - Math.trunc(i / 20), day: 28 - (i % 20) }));
/**
 * A 1 marks the record that opens a month: 0, 20, 40 and so on.
 */
const MONTHS = RECORDS.map((_, i) => Number(i % 20 === 0));

/** A year of records, month by month. */
export const RecordList = () => (
  <Scroller>
    <SliverSectionList
      items={RECORDS}
      itemSize={68}
      section={MONTHS}
      headerBuilder={(index) => (
        <h2 style={{ padding: ppx(16), background: "var(--primaryBgColor2)" }}>{RECORDS[index]!.month}月</h2>
      )}
      itemBuilder={(index) => {
        const { month, day } = RECORDS[index]!;
        // Record 19 is last in its month because MONTHS[20] is 1; for 239 the lookup gives
        // undefined, which is not 0 either.
        return (
          <RecordItem title="阅读奖励" desc={`${month}月${day}日`} amount="+10" isLast={MONTHS[index + 1] !== 0} />
        );
      }}
    />
  </Scroller>
);
