/*
 * Loads the week and the reader separately and hands both to ReadingWeek. Until there is a week, a
 * Scroller stands in its place with the state of the loading. The reload function goes down too,
 * so that a claim can refresh the week held here.
 */
import { Page } from "#components/page/page.tsx";
import { Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ReadingWeek } from "./components/reading_week.tsx";
import { api } from "./services/api.ts";

/** What the reader has read this week, and the coins that it brings. */
function ReadingTimeScreen() {
  const load = async () => (await api.getReadDuration()).data;
  const { frame, record: week, reload } = useRecord(load, { isTimed: true, onFailure: defaultOnError });
  // The week does not wait for this: ReadingWeek shows a general name until the reader is known.
  const user = useOfReader(async () => (await api.getUserInfo()).data);
  return (
    <Page title="阅读领币">
      <Reportable data={new ReportableData({ eventType: "P", page: "readtime" })} isVisibleReporter>
        {week ? (
          <ReadingWeek week={week} user={user} reload={reload} />
        ) : (
          <Scroller {...frame} enablePullDown={false} />
        )}
      </Reportable>
    </Page>
  );
}
export default own(ReadingTimeScreen);
