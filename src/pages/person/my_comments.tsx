/*
 * Shows the reader's own moods and comments in five tabs, each with its count beneath the title.
 * The user id is loaded first, and without one a prompt to log in takes the place of the tabs.
 * Tabs asks for the comment counts and puts the numeric ones into commentCntStore, where the mood
 * list puts its own total too. A comment tab loads its pages by type and asks for them anew when
 * it comes back into view.
 */
import { observer } from "mobx-react-lite";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { useComments } from "#components/comment/lists.ts";
import { commentCntStore } from "#components/comment/store.ts";
import { Loaded } from "#components/page/loaded.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { getCurrentUserId, whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { MyEmotionList } from "#pages/moods/shared/my_emotion_list.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "./services/api.ts";
import { readCounts } from "./services/own_counts.ts";

/**
 * A comment of this type is drawn with the fields below; others leave `fields` undefined.
 */
const PARAGRAPH = 6;
const PARAGRAPH_FIELDS = fieldsOf(
  "like",
  "chapterCard",
  "paragraphCard",
  "membership",
  "expLevel",
  "better",
  "paragraphExpanded",
);
/**
 * `type` goes into the query for the list, and `key` finds the count. The pairs must agree with
 * those that readCounts uses, or a tab shows the count of another kind.
 */
const KINDS = [
  { title: "书评", type: 1, key: "bookCnt" },
  { title: "本章说", type: 2, key: "chapterCnt" },
  { title: "角色评论", type: 3, key: "roleCnt" },
  { title: "书单评论", type: 4, key: "booklistCnt" },
] as const;
const THEME = {
  labelStyle: { fontSize: ppx(14), fontFamily: "var(--fontSerif)" },
  subTitleStyle: { fontSize: ppx(10) },
};

/**
 * A constant works here because the log-in is followed through useReader: its value is the key of
 * the page's content, so another reader mounts it anew and the user id is loaded again.
 */
const NOBODY = ScrollerEmpty.normal("未登录，登录后可查看评论和心情", {
  btnText: "立即登录",
  onBtnTap: () => void whoActs(),
});

/** All that the reader has said and felt. */
export default function MyCommentScreen() {
  return (
    <Page title="评论/心情">
      <Reportable
        key={useReader()}
        data={new ReportableData({ eventType: "P", page: "commentmood" })}
        isVisibleReporter
      >
        <Loaded load={async () => (await getCurrentUserId()) ?? ""}>
          {(userId) => (userId ? <Tabs userId={userId} /> : NOBODY)}
        </Loaded>
      </Reportable>
    </Page>
  );
}

/**
 * Being an observer, it redraws the counts under the tabs as commentCntStore changes.
 */
const Tabs = observer(function Tabs({ userId }: { userId: string }) {
  /** Counts that come as no number, such as "1.2万". */
  const texts = useOfReader(
    async () => {
      // A count of "12" for type 1 goes to the store as bookCnt 12, while "1.2万" for type 2 stays
      // here as the text of chapterCnt, since the store holds numbers.
      const { numbers, texts } = readCounts((await api.getOwnListCount()).data.commentBannerInfoList);
      commentCntStore.update(userId, numbers);
      return texts;
    },
    { isFresh: true },
  );

  // A text goes before a number, and "-" stands where neither is known. A count of 0 still shows
  // as "0", because ?? passes over null and undefined alone.
  const known = commentCntStore.getItem(userId);
  return (
    <NormalTabifyTabs
      theme={THEME}
      tabs={[
        {
          title: "心情",
          bottomSubTitle: String(known?.emotionCnt ?? "-"),
          scene: <MyEmotionList onTotal={(emotionCnt) => commentCntStore.update(userId, { emotionCnt })} />,
        },
        ...KINDS.map(({ title, type, key }) => ({
          title,
          bottomSubTitle: texts?.[key] ?? String(known?.[key] ?? "-"),
          scene: <MyCommentList userId={userId} type={type} />,
        })),
      ]}
    />
  );
});

const MyCommentList = observer(function MyCommentList({ userId, type }: { userId: string; type: number }) {
  const context = usePageContext();
  // The service nests the list in commentInfo. It is laid flat here, with userInfo beside the
  // items, so that the first page can say who wrote them.
  const { frame, items, first } = useComments(async ({ pageIndex }) => {
    const { userInfo, commentInfo } = (await api.getCommentList({ userId, self: 1, type }, pageIndex)).data;
    return { items: commentInfo.items, isLast: commentInfo.isLast, userInfo };
  });
  // These are all one reader's comments, so the first page's userInfo serves every item. The model
  // allows it to be missing, hence the optional access below.
  const writer = first?.userInfo;
  /** The pages that it leads to are where they write more. */
  const comeBack = () => void frame.controller.requestRefresh({ needMove: false });
  return (
    <VisibilityWrapper onRevisible={comeBack}>
      <Scroller {...frame} enablePullDown={false} footer={undefined} empty={ScrollerEmpty.normal("这里空空的")}>
        <LazyList items={items} itemSize={220}>
          {(comment) => (
            <CommentItem
              key={comment.commentId}
              comment={comment}
              userInfo={writer}
              fields={comment.type === PARAGRAPH ? PARAGRAPH_FIELDS : undefined}
              controller={commentController(context, comment, { disabledUserId: writer?.userId })}
            />
          )}
        </LazyList>
      </Scroller>
    </VisibilityWrapper>
  );
});
