import { Loaded } from "#components/page/loaded.tsx";
import { Page } from "#components/page/page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ReadingWeek } from "./components/reading_week.tsx";
import { api } from "./services/api.ts";

/** What the reader has read this week, and the coins that it brings. */
export const ReadingTimeScreen = () => (
  <Page title="阅读领币">
    <Reportable data={new ReportableData({ eventType: "P", page: "readtime" })} isVisibleReporter>
      <Loaded key={useReader()} load={async () => (await api.getReadDuration()).data} isTimed>
        {(week) => <ReadingWeek first={week} />}
      </Loaded>
    </Reportable>
  </Page>
);
