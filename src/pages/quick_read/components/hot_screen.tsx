import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { DefaultBookController } from "#components/book_item/controller.ts";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { PrimaryButton } from "#components/button/primary_button.tsx";
import { useScrollHost } from "#components/scroller/scroll_host.ts";
import { Scroller, type ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { api } from "#pages/book_store/services/api.ts";
import { useQuickRead } from "../services/quick_read_model.ts";
import css from "./hot_screen.module.css";

const RANK = { rankId: "NewBook_Ability", rankPeriod: 2 };
const TAGS = [
  { name: "现言", tagId: "-10304", subTagId: "-10001" },
  { name: "古言", tagId: "-10304", subTagId: "-10002" },
  { name: "纯爱", tagId: "-10007", subTagId: "" },
  { name: "快穿", tagId: "-10304", subTagId: "-10004" },
  { name: "幻情", tagId: "-10304", subTagId: "-10003" },
] as const;
const MOST = 10;
const FIELDS = { bookStatus: true, wordsCount: true, outlineTags: true, rankTag: true };

/** The last page: the new books that are read most, by theme. */
export const HotScreen = observer(function HotScreen() {
  const { listName } = useQuickRead();
  const [tag, setTag] = useState<(typeof TAGS)[number]>(TAGS[0]);
  const tabs = useRef<HTMLDivElement>(null);
  const host = useScrollHost()!;
  useEffect(() => {
    const scroller = host.element.current!;
    const row = tabs.current!;
    // The row stays at the top of the screen; there it gives way to the list.
    const fade = () => row.toggleAttribute("data-faded", row.offsetTop > 0);
    scroller.addEventListener("scroll", fade, { passive: true });
    return () => scroller.removeEventListener("scroll", fade);
  }, [host]);
  const choose = (chosen: (typeof TAGS)[number]) => {
    setTag(chosen);
    if (chosen !== tag) host.element.current!.scrollTop -= tabs.current!.offsetTop; // each list begins with its first book
    BIReport.report("guidereader", "A", { uiName: "tab", dt: chosen.name, pdid: listName });
  };
  return (
    <div className={css.sheet}>
      <div ref={tabs} className={css.tabs}>
        {TAGS.map((one) => (
          <PrimaryButton
            key={one.name}
            active={one === tag}
            text={one.name}
            fontSize={ppx(16)}
            width={ppx(60)}
            height={ppx(30)}
            onTap={() => choose(one)}
          />
        ))}
      </div>
      <RankList key={tag.name} tag={tag} />
    </div>
  );
});

function RankList({ tag }: { tag: (typeof TAGS)[number] }) {
  const { rankBooks } = useQuickRead();
  const [known] = useState(() => rankBooks.get(tag.name)); // a list that loads them keeps its rows: drawn anew they would count as seen again
  return known ? <Books name={tag.name} books={known} /> : <LoadedRankList tag={tag} />;
}

function LoadedRankList({ tag }: { tag: (typeof TAGS)[number] }) {
  const { rankBooks } = useQuickRead();
  const load = async ({ pageIndex }: ScrollerLoad) => {
    const { data } = await api.getRankBookList({ ...tag, ...RANK, pageIndex });
    const books = Book.multipleDecode(data.items ?? []).slice(0, MOST);
    if (books.length) rankBooks.set(tag.name, books);
    return { items: books, isLast: true };
  };
  const { frame, items } = useScrollerList(load, { idOf: (book) => book.bookId });
  return (
    <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
      <Books name={tag.name} books={items} />
    </Scroller>
  );
}

/** A tap shows the first chapters of these books in place of those before. */
function Books({ name, books }: { name: string; books: readonly Book[] }) {
  const model = useQuickRead();
  const onTap = (_: unknown, book: Book) => model.openRank(name, books, books.indexOf(book));
  return (
    <ReportableBooks data={new ReportableData({ page: "guidereader", pageId: name, module: "rank" })}>
      <DefaultBookController value={{ onTap }}>
        <div>
          {books.map((book, index) => (
            <LeftToRightBookItem key={book.bookId} book={book} index={index} fields={FIELDS} />
          ))}
        </div>
      </DefaultBookController>
    </ReportableBooks>
  );
}
