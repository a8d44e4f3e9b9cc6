/*
 * Loads and shows a chapter's comments in one order, and lets readers answer, like, delete or
 * report them. Each first page also sets off the load of the header, and every page of rows passes
 * through the shared `above`. In the recommended order the first page is led by the author's
 * words, which are rows like the others but differ in fields, tap and like. After an answer only
 * the answered row is fetched and replaced, so the reader keeps their place.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useState } from "react";
import { commentItemApi } from "#components/comment/api.ts";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { commentController } from "#components/comment/controller.ts";
import { deleteComment } from "#components/comment/deletion.ts";
import { likes } from "#components/comment/likes.ts";
import { useComments } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import { reportComment } from "#components/comment/report.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { commentStore } from "#components/comment/store.ts";
import { keepQuiet, writeComment } from "#components/comment/write_comment.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import type { Above } from "#core/store/above.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoWrites } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type Chapter } from "../services/api.ts";
import { bookLikes } from "../services/likes.ts";

/**
 * A comment of this `type` is the author's words; `Row` chooses its fields, tap and like by it.
 */
const AUTHORS_WORDS = 6;
/**
 * Only the kind of report depends on this: a paragraph's comment is sent with "5", others with
 * "7".
 */
const OF_PARAGRAPH = 2;

/** As the service numbers the orders of a chapter's comments. */
export const CHAPTER_RECOMMENDED = 1;
/**
 * Zero is a real order here, so compare with `===` and do not test `sortOrder` for truth.
 */
export const CHAPTER_NEWEST = 0;

/** The bar of the tabs covers so much of the list's upper edge. */
const BELOW_TABS = { position: "relative", top: ppx(-44) } as const;

const AUTHORS_FIELDS = fieldsOf("reply", "like", "authorwords");
const FIELDS = fieldsOf(
  "like",
  "paragraphCard",
  "membership",
  "expLevel",
  "fansLevel",
  "author",
  "better",
  "subReplyList",
  "paragraphExpanded",
  "decorateBg",
);
const REPLY_FIELDS = fieldsOf("like", "expLevel", "fansLevel", "author", "replyShowInputModel");
/**
 * Used in the list of everything; the two filtered lists show answers without the membership.
 */
const ALL_REPLY_FIELDS = { ...REPLY_FIELDS, membership: true };

interface SortedCommentsProps extends Chapter {
  /** 0: everything, 1: what is said of the chapter as a whole, 2: of its paragraphs. */
  type: number;
  sortOrder: number;
  /** The comment that the page was opened for. */
  currentId?: string;
  /** How often it has begun anew at its top. */
  renewals?: number;
  above: Above;
  /** Loads what stands above the comments: with every load of their first page. */
  loadAbove: () => void;
}

/** The author's words, which lead a chapter's recommended comments. */
async function loadAuthorsWords(chapter: Chapter) {
  // The result is an array of one or none, so the caller can spread it without a check. `isAuthor`
  // is tested for being there, not for being true: a value of 0 or false still passes.
  const { data } = await api.getAuthorComment(chapter);
  return data?.commentId && data.userInfo.isAuthor !== undefined ? [data] : [];
}

/** What readers say of a chapter, in one order. */
export const CommentListType = observer(function CommentListType(props: SortedCommentsProps) {
  const { bookId, chapterId, type, sortOrder, currentId, renewals, above, loadAbove } = props;
  const chapter = { bookId, chapterId };
  const load = async (pageIndex: number) => {
    // Only page 1 of the recommended order gets the author's words and the `currentId`. Asking for
    // either again on page 2 could show the same comment twice.
    const isLed = pageIndex === 1 && sortOrder === CHAPTER_RECOMMENDED;
    const filter = { type, sortOrder, currentId: isLed ? currentId : undefined };
    // The two requests run side by side, and if either fails the whole page fails.
    const [words, { data }] = await Promise.all([
      isLed ? loadAuthorsWords(chapter) : [],
      api.getChapterCommentList(chapter, pageIndex, filter),
    ]);
    // The author's words do not count towards paging: with one of them and 20 comments the page
    // has 21 rows, and `isLast` is still that of the comments alone.
    return { isLast: data.isLast, items: [...words, ...data.items] };
  };
  const { frame, items, setItems, anchor, showAnew } = useComments(({ pageIndex }) => {
    if (pageIndex === 1) loadAbove();
    return above.rows(load(pageIndex));
  });
  // `useState` keeps the count from when the list was mounted. A list mounted at 2 ignores 2 and
  // begins anew at 3; the recommended list gets no count, so it stays undefined and never begins
  // anew this way.
  const [first] = useState(renewals); // with this one it loads by itself
  // The effect event calls the newest `showAnew` without being a dependency. Were `showAnew`
  // listed as one, the effect could run again on a mere render and reload the list.
  const beginAnew = useEffectEvent(() => void showAnew());
  useEffect(() => {
    if (renewals !== first) beginAnew();
  }, [renewals, first]);

  /** The reader has answered it: shows it as it is now. */
  const renew = async ({ commentId }: Comment) => {
    // Asks for a single comment by passing its id as `currentId` with a page size of 1. No `type`
    // is sent, so the chosen filter plays no part.
    const filter = { sortOrder, currentId: commentId, pageSize: 1 };
    const keep = commentStore.expect();
    const { data } = await api.getChapterCommentList(chapter, 1, filter);
    // The answer is searched by id rather than taken from the first place, since another comment
    // may come back. If it is not there, the row stays as it was.
    const fresh = data.items.find((comment) => comment.commentId === commentId);
    if (!fresh) return;
    keep([fresh]);
    // Here `currentId` only served to fetch the comment, so the row must not light up as if the
    // page had been opened for it.
    const shown = fresh.copyWith({ isHighlight: false });
    // Mapping keeps the row's place, and adds nothing if the row has gone in the meantime.
    setItems((items) => items.map((comment) => (comment.commentId === commentId ? shown : comment)));
  };
  return (
    <Scroller
      {...frame}
      lead={<div style={BELOW_TABS}>{anchor}</div>}
      empty={ScrollerEmpty.normal("沙发很宝贵，先到先得哦～")}
    >
      <LazyList items={items} itemSize={200}>
        {(comment) => <Row key={comment.commentId} chapter={chapter} comment={comment} isWhole={!type} renew={renew} />}
      </LazyList>
    </Scroller>
  );
});

interface RowProps {
  chapter: Chapter;
  comment: Comment;
  /** It stands in the list of everything. */
  isWhole: boolean;
  renew: (comment: Comment) => Promise<void>;
}

function Row({ chapter, comment, isWhole, renew }: RowProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { bookId, chapterId } = chapter;
  const { commentId, userInfo, paragraphId, paragraphContent } = comment;
  const isAuthors = comment.type === AUTHORS_WORDS;
  // An answer keeps the `paragraphId` and `paragraphContent` of the comment it replies to, so it
  // belongs to the same paragraph. Each comment has its own draft, keyed by its id.
  const answer = async () => {
    if (!(await whoWrites())) return;
    const { published } = writeComment(context, {
      draft: draftOf(`answer ${commentId}`),
      title: "发表评论",
      placeholder: `回复@${userInfo.nickName ?? ""}`,
      minLength: 1,
      maxLength: 150,
      success: "回复成功",
      // Only `content` is taken from the form; whatever else the text carries is not sent with an
      // answer.
      send: ({ content }) =>
        commentItemApi.addChapterComment({
          ...chapter,
          content,
          replyCommentId: commentId,
          replyUserId: userInfo.userId,
          paragraphId,
          paragraphContent,
        }),
    });
    // The answer is already published at this point, so a failure to refresh the row goes to
    // `keepQuiet` and does not reject `answer`.
    if (await published) await renew(comment).catch(keepQuiet);
  };
  // The handlers after the spread replace the general ones of the same name, so the order matters.
  const controller = {
    ...commentController(context, comment),
    // The author's words open a page of their own; tapping another comment opens the form to
    // answer it.
    onTap() {
      if (!isAuthors) return void answer();
      navigate(`/book/${bookId}/${chapterId}/authorComment/${commentId}`);
    },
    onLongTap: () =>
      offerFor(context, comment, {
        // The request starts while the arguments of `deleteComment` are being evaluated, so
        // `remove` may be called only once the deletion is decided. The copy gives the comment the
        // ids of its book and chapter.
        remove: () =>
          deleteComment(
            comment.copyWith(chapter),
            "chapterCnt",
            commentItemApi.deleteChapterComment({ commentId, ...chapter }),
          ),
        report: () =>
          reportComment({ id: commentId, extra: bookId, subType: comment.type === OF_PARAGRAPH ? "5" : "7" }),
      }),
    // The author's words have a like request of their own, which takes the chapter apart from the
    // comment.
    onLike: (state: LikeState) =>
      isAuthors
        ? bookLikes.authorsWords(chapter, comment, state)
        : likes.chapterComment(comment.copyWith(chapter), state),
  };
  return (
    <ReportedComment
      comment={comment}
      fields={isAuthors ? AUTHORS_FIELDS : FIELDS}
      replyFields={isWhole ? ALL_REPLY_FIELDS : REPLY_FIELDS}
      controller={controller}
      tapData={{ elementType: isAuthors ? "commentdetail" : "reply" }}
    />
  );
}
