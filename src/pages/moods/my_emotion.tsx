import { Page } from "#components/page/page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { MyEmotionList } from "./shared/my_emotion_list.tsx";

/** A page of its own for the reader's moods. */
const MyEmotion = () => (
  <Page title="我的心情">
    <Reportable data={new ReportableData({ eventType: "P", page: "myemojirecords" })} isVisibleReporter>
      <MyEmotionList key={useReader()} />
    </Reportable>
  </Page>
);
export default own(MyEmotion);
