/*
 * Draws the bar at the foot of a book list's page. The owner can open the comments and add books;
 * anybody else can give red beans, collect the list and open the comments. The numbers come from
 * `info`, and a finished collect is written to `bookListStore` rather than kept in the cell.
 * Collecting is the delicate part: it settles who is acting, compares the list as that user has it
 * with what was on screen, and only then calls the API.
 */
import { usePurse } from "#components/red_beans/purse.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { type Actor, whoActs } from "#core/user/user.ts";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import type { BookListInfo } from "../services/models.ts";
import { bookListStore } from "../services/stores.ts";
import css from "./book_list_info_bottom.module.css";
import { Cell, Cells } from "./cells.tsx";
import { RedBeanDialog } from "./red_bean_dialog.tsx";

const element = (name: string) => new ReportableData({ element: name });
/**
 * These three are built once for the module and shared by each bar, as they hold nothing about a
 * particular list.
 */
const RED_BEAN = element("redbean");
const COLLECT = element("collect");
const COMMENT = element("comment");

interface BookListInfoBottomProps {
  info: BookListInfo;
  bookListId: string;
}

/** What a reader can do with a book list. */
export const BookListInfoBottom = (props: BookListInfoBottomProps) => (
  <Cells className={css.bar}>
    {props.info.isOwner === 1 ? <OwnersCells {...props} /> : <VisitorsCells {...props} />}
  </Cells>
);

function Comments({ info, bookListId }: BookListInfoBottomProps) {
  const context = usePageContext();
  // The owner's cell gets no `data`, so it has no reporting node: `node` is undefined there, and
  // the tap opens the comments without a report.
  const open = (node?: ReportableNode) => {
    void openToWrite(context, `/booklist/${bookListId}/comment`);
    node?.reportTap();
  };
  return (
    <Cell
      icon="icon_comment"
      label="评论"
      text={info.commentCount || "评论"}
      data={info.isOwner === 1 ? undefined : COMMENT}
      onTap={open}
    />
  );
}

function OwnersCells(props: BookListInfoBottomProps) {
  const { info, bookListId } = props;
  const context = usePageContext();
  const addBook = () => {
    // A full list needs no search. Where the limit is missing, the present count stands in for it:
    // a full list of 50 books is said to hold at most 50.
    if (info.isFull === 1) Toast.show(`最多添加${info.maxBookCount ?? info.bookCount}部作品哦`);
    else void openToWrite(context, `/booklist/${bookListId}/search`);
  };
  return (
    <>
      <Comments {...props} />
      <Cell icon="to_add" text="加书" onTap={addBook} />
    </>
  );
}

function VisitorsCells(props: BookListInfoBottomProps) {
  return (
    <>
      <RedBeans {...props} />
      <Collect {...props} />
      <Comments {...props} />
    </>
  );
}

function RedBeans({ info, bookListId }: BookListInfoBottomProps) {
  const context = usePageContext();
  // The amount is ready-made text, so it is compared with "0" and not with a number. At "0" the
  // cell shows the invitation in place of the amount.
  const { redBeanStr: beans = "0" } = info;
  usePurse(); // what the reader can give is known before they want to
  const give = (node?: ReportableNode) => {
    node?.reportTap();
    void Modal.bottomSheet(() => <RedBeanDialog bookListId={bookListId} />, context, { label: "送红豆" });
  };
  return (
    <Cell
      icon="icon_bean_without_color"
      label="送红豆"
      text={beans === "0" ? "送红豆" : beans}
      data={RED_BEAN}
      onTap={give}
    />
  );
}

function Collect({ info, bookListId }: BookListInfoBottomProps) {
  const taps = useOneAtATime();
  const { isCollect: isCollected = false, collectCount = 0 } = info;

  async function collect(actor: Actor, node?: ReportableNode) {
    // Fetches the first page of the detail just for its `info`. It is passed as a function, so the
    // request is made only if `theirs` calls it.
    const load = async () => (await api.getBookListDetail(bookListId, 1)).data.info;
    const theirs = await actor.theirs(info, load);
    // Who has logged in on the way may have collected it long ago, or made it themselves.
    if (!theirs || theirs.isOwner === 1 || !!theirs.isCollect !== isCollected) return;
    // Counts on from the list as the acting user has it, not from the number on screen. If the
    // page shows 7 and `theirs` says 9, collecting stores 10.
    const { collectCount: count = 0 } = theirs;
    // Collecting is reported, undoing it isn't. The report comes after the checks, so a tap that
    // they stop leaves no trace.
    if (!isCollected) node?.reportTap();
    try {
      await (isCollected ? api.cancelCollectBookList(bookListId) : api.collectBookList(bookListId));
    } catch (error) {
      return defaultOnError(error);
    }
    // Reached only after the API call succeeded. The lower bound keeps a count of 0 from turning
    // into -1 when a collect is undone.
    bookListStore.change(bookListId, {
      isCollect: !isCollected,
      collectCount: Math.max(0, count + (isCollected ? -1 : 1)),
    });
    if (!isCollected) Toast.show("收藏成功");
  }
  // Who acts is settled outside `taps.run`, so only the collecting itself is held to one at a
  // time, not the wait for a user.
  async function tap(node?: ReportableNode) {
    const actor = await whoActs();
    if (actor) await taps.run(() => collect(actor, node));
  }
  return (
    <Cell
      icon={isCollected ? "icon_stared" : "icon_star"}
      iconColor={isCollected ? "var(--primary1)" : undefined}
      label={isCollected ? "取消收藏" : "收藏"}
      text={collectCount || "收藏"}
      data={COLLECT}
      onTap={(node) => void tap(node)}
    />
  );
}
