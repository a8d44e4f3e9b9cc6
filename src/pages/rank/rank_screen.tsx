import { Page } from "#components/page/page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { AllRanks, type AllRanksProps } from "./all_ranks.tsx";
import { HOT_BOOK, RankList } from "./components/rank_list.tsx";

const data = new ReportableData({ page: "rank" });

interface RankScreenProps extends AllRanksProps {
  /** The title of a rank that has a page to itself. */
  rankName?: string;
}

/** The ranks of the store, or one of them alone. */
export default function RankScreen({ rankName, ...props }: RankScreenProps) {
  const { bookType, tagId = "-1", rankId } = props;
  return (
    <Reportable data={data}>
      {rankId === HOT_BOOK ? (
        <Page title={rankName}>
          <RankList bookType={bookType} tagId={tagId} rankId={rankId} />
        </Page>
      ) : (
        <AllRanks {...props} />
      )}
    </Reportable>
  );
}
