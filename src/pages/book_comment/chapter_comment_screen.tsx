/*
 * Shows what readers say of one chapter in two tabs, recommended and newest, under a header with
 * the book's roles and fans. Both tabs get the same filter and the same `above` and `loadAbove`,
 * and a list calls `loadAbove` along with its own first page, which fills the header state kept
 * here. Writing a comment or choosing a filter changes only state in this component; the lists
 * answer to it through their `key`, which mounts a new list, or through the `renewals` count,
 * which makes a standing list load again.
 */
import { useState } from "react";
import { commentItemApi } from "#components/comment/api.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { writeComment } from "#components/comment/write_comment.ts";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useAbove } from "#core/store/above.ts";
import { useLatest } from "#core/store/latest.ts";
import { whoWrites } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./chapter_comment_screen.module.css";
import { BookRoleList } from "./components/book_role_list.tsx";
import { CHAPTER_NEWEST, CHAPTER_RECOMMENDED, CommentListType } from "./components/comment_list_type.tsx";
import { FansGroup } from "./components/fans_group.tsx";
import { api } from "./services/api.ts";

/**
 * The position in this array is the `type` handed to the lists: 0 for everything, 1 for the
 * chapter as a whole, 2 for its paragraphs. Reordering the entries would put the wrong title on a
 * filter.
 */
const FILTERS = [
  { title: "全部", element: "seeall" },
  { title: "只看章评", element: "chaptercomment" },
  { title: "只看段评", element: "paragraphcomment" },
];
/**
 * This is the index of the newest list in the `tabs` array below, and the two must change
 * together.
 */
const NEWEST_TAB = 1;
const PLACEHOLDER = "回眸一顾，想看你的回复";

interface ChapterCommentScreenProps {
  bookId: string;
  chapterId: string;
  /** The comment that the page is opened for. */
  currentId?: string;
}

/** The book's characters and fans; either may be missing. */
function useRoles(bookId: string) {
  // Both tabs call the same `loadAbove` and fill the same state, so they share one `latest`
  // instead of each having its own.
  const latest = useLatest();
  const [{ roleList, fansGroup }, setInfo] = useState<Awaited<ReturnType<typeof api.getBookRoleInfo>>["data"]>({
    roleList: [],
    fansGroup: [],
  });
  const above = useAbove();
  // The request passes through `above` too, because the lists send their rows through that same
  // object.
  const loadAbove = () =>
    void latest.load(
      (signal) => above.load(api.getBookRoleInfo(bookId, signal)),
      ({ data }) => setInfo(data),
    );
  return { roleList, fansGroup, above, loadAbove };
}

/** All that readers say of one chapter and its paragraphs. */
export default function ChapterCommentScreen({ bookId, chapterId, currentId }: ChapterCommentScreenProps) {
  const context = usePageContext();
  const { roleList, fansGroup, above, loadAbove } = useRoles(bookId);
  const [tab, setTab] = useState(0);
  const [filter, setFilter] = useState(0);
  /** How often the list of the newest has begun anew: with a comment written here, or a filter chosen beside it. */
  const [renewals, setRenewals] = useState(0);
  const renewNewest = () => setRenewals((times) => times + 1);

  // Publishing ends on the newest tab. When `whoWrites` yields nothing no form opens, and when
  // `published` yields nothing the tab and the lists stay as they were.
  const write = async () => {
    if (!(await whoWrites())) return;
    const { published } = writeComment(context, {
      draft: draftOf(`chapter ${bookId} ${chapterId}`),
      title: "发表评论",
      placeholder: PLACEHOLDER,
      minLength: 1,
      maxLength: 150,
      enableDecorate: true,
      isBlocking: true,
      success: "发表成功",
      send: (text) => commentItemApi.addChapterComment({ bookId, chapterId, ...text }),
    });
    if (!(await published)) return;
    // A newest list that is already mounted sees the count change and loads again. One that is
    // mounted only by the switch of tabs takes the new count as its starting value and loads once,
    // by itself.
    renewNewest();
    setTab(NEWEST_TAB);
  };
  // The sheet's items keep the `filter` and `tab` of the render in which it was opened; the
  // current filter is the one drawn in the primary colour.
  const chooseFilter = (node: ReportableNode) => {
    const items = FILTERS.map(({ title, element }, index) => ({
      text: title,
      color: index === filter ? "var(--primary1)" : "var(--color1)",
      onTap(sheet: PageContext) {
        sheet.close();
        setFilter(index);
        // Choosing the same filter again leaves `key` as it is, so the count alone makes the list
        // load. With filter 1 and count 3, choosing 1 gives count 4 and the standing list begins
        // anew; choosing 2 mounts a new list that starts from 4 and does not load twice.
        if (tab === NEWEST_TAB) renewNewest(); // also by the filter that was on
        node.child(new ReportableData({ page: "commentscategory", element })).reportTap();
      },
    }));
    void Modal.actionSheet(context, items, { title: "请选择评论类型" });
    // This reports the opening of the sheet, even if nothing is chosen afterwards; a choice is
    // reported in `onTap`.
    node.child(new ReportableData({ element: "changecomment" })).reportTap();
  };

  const list = { bookId, chapterId, type: filter, above, loadAbove };
  const page = { page: "chaptercommentlist", pageType: "commentlist", pageId: bookId, module: chapterId };
  return (
    <Reportable data={new ReportableData({ eventType: "P", ...page })} isVisibleReporter>
      {(node) => (
        <Page title="本章评论">
          <div>
            <NormalTabifyTabs
              header={
                <>
                  <BookRoleList roles={roleList} />
                  <FansGroup fans={fansGroup} bookId={bookId} />
                </>
              }
              barBuilder={(bar) => (
                <div className={css.bar}>
                  <div className={css.tabs}>{bar}</div>
                  <button type="button" className={css.filter} onClick={() => chooseFilter(node)}>
                    {FILTERS[filter]!.title}
                  </button>
                </div>
              )}
              tabs={[
                {
                  title: "推荐",
                  scene: (
                    <CommentListType key={filter} {...list} sortOrder={CHAPTER_RECOMMENDED} currentId={currentId} />
                  ),
                },
                {
                  title: "最新",
                  scene: <CommentListType key={filter} {...list} sortOrder={CHAPTER_NEWEST} renewals={renewals} />,
                },
              ]}
              index={tab}
              onChange={(index) => {
                setTab(index);
                node.reportTap();
              }}
            />
          </div>
          <FooterInputBtn
            placeholder={PLACEHOLDER}
            onTap={() => {
              // The tap is reported before `write` asks who is writing, so it also counts readers
              // who get no further.
              node.child(new ReportableData({ element: "writecomment" })).reportTap();
              void write();
            }}
          />
        </Page>
      )}
    </Reportable>
  );
}
