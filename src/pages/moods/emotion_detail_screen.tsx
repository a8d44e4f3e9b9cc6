import { useState } from "react";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { own } from "#core/user/own.tsx";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { BookInfoWidget } from "./components/book_info_widget.tsx";
import { BookMoods } from "./components/book_moods.tsx";
import { Arrow, MoodTap } from "./components/mood_tap.tsx";
import css from "./emotion_detail_screen.module.css";
import { api, type BookEmotions, type Order } from "./services/api.ts";

const PAGE = "mybookemojirecords";

interface EmotionDetailScreenProps {
  bookId: string;
  /** The place of the tab to open: 0 for all moods. */
  emotionId: string;
}

/** The reader's moods in one book, by kind. */
function EmotionDetailScreen({ bookId, emotionId }: EmotionDetailScreenProps) {
  const reader = useReader();
  const [firstReader] = useState(reader);
  const given = usePageContext().route.arguments as BookEmotions | undefined;
  const counts = useOfReader(async () => (await api.getBookEmotionCount(bookId)).data, { about: bookId });
  const [order, setOrder] = useState<Order>(1);
  const passed = reader === firstReader ? given : undefined;
  const { allEmotionCnt = "-", emotionList = [] } = counts ?? passed ?? {};
  const name = counts?.bookName ?? passed?.bookName ?? "";
  const author = counts?.authorName ?? passed?.authorName ?? "";

  const turn = () => {
    setOrder(order === 1 ? 2 : 1);
    BIReport.report(PAGE, "A", { uiName: "sortby" });
  };
  const titles = [
    <Title key="all" kind="全部" count={allEmotionCnt} />,
    ...emotionList.map((mood, i) => <Title key={i} kind={<MoodIcon id={mood.emotionId} />} count={mood.emotionCnt} />),
  ];
  const sort = (
    <button type="button" className={css.sort} aria-label={order === 1 ? "正序" : "倒序"} onClick={turn}>
      <SvgIcon name={`resources/icons/rank-${order === 1 ? "first" : "last"}.svg`} width={ppx(22)} height={ppx(20)} />
    </button>
  );
  return (
    <Page title="我在本书的心情记录" trailing={sort}>
      <Reportable data={new ReportableData({ eventType: "P", page: PAGE, pageId: bookId })} isVisibleReporter>
        <NormalTabifyTabs
          theme={{ height: ppx(58), padding: `0 ${ppx(16)}`, flex: 0, alignment: "space-between" }}
          initialIndex={Math.min(Math.max(Math.trunc(Number(emotionId)) || 0, 0), emotionList.length)}
          onChange={(place) =>
            BIReport.report(PAGE, "A", { uiName: "emojinavi", dt: "emojiid", did: String(place), pdid: bookId })
          }
          header={<BookHeader bookId={bookId} name={name} author={author} />}
          tabs={titles.map((customBar, place) => ({
            customBar,
            scene: <BookMoods bookId={bookId} place={place} order={order} />,
          }))}
        />
      </Reportable>
    </Page>
  );
}
export default own(EmotionDetailScreen);

const Title = ({ kind, count }: { kind: React.ReactNode; count: string }) => (
  <span className={css.title}>
    <span className={css.kind}>{kind}</span>
    {count}
  </span>
);

const BookHeader = ({ bookId, name, author }: { bookId: string; name: string; author: string }) => (
  <MoodTap
    className={css.book}
    url={`/book/${bookId}/0`}
    report={{ uiName: "continueread", dt: "bookid", did: bookId, pdid: bookId }}
    page={PAGE}
  >
    <BookInfoWidget bookId={bookId} name={name} author={author}>
      <span className={css.goOn}>
        继续阅读
        <Arrow width={3} height={6} />
      </span>
    </BookInfoWidget>
  </MoodTap>
);
