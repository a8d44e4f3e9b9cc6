/*
 * Lists, page by page from the service, who has left one mood, with the reader's own present
 * choice laid over what was loaded. The loaded `items` stay as they came. `withReader` works out
 * the rows from them at render, using the sheet's reader and mood, so a new choice appears without
 * another request. Pulling down is turned off as a scroller gesture and left to `PullToClose`.
 */
import { observer } from "mobx-react-lite";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import type { MoodId } from "#components/mood/moods.ts";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { openPerson } from "#components/user_info/open_person.ts";
import { User } from "#components/user_info/user.ts";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { asset } from "#core/asset.ts";
import { orTell } from "#core/http/on_error.ts";
import { api } from "#pages/book_comment/services/api.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { ParagraphSheet } from "../services/paragraph_sheet.ts";
import css from "./emotion_list.module.css";
import { PullToClose } from "./pull_to_close.tsx";

const FIELDS = { better: true, fansLevel: true, membership: true };

/** Those who have chosen a mood. The reader's own choice here counts at once, and leads. */
function withReader(others: readonly User[], { reader, mood }: ParagraphSheet, id: MoodId) {
  // Until the reader chooses here, the service's rows stand as they are, the reader's own among
  // them.
  if (!mood.isNew) return others;
  // Rows without a `userId` are kept. Without the first test they would equal a reader whose id is
  // missing too, and vanish.
  const isOther = ({ userId }: User) => !userId || userId !== reader?.userId;
  const users = others.filter(isOther);
  // After a change from mood 1 to mood 2, list 1 merely loses the reader and list 2 gets them at
  // its head. A choice taken back is 0, which matches no list.
  if (mood.chosen !== id) return users;
  const { userId, nickName = "我", avatar, pendantId, fansLevel } = reader ?? {};
  const now = { emotionId: String(id), createTime: "刚刚" };
  return [Object.assign(new User(), { userId, nickName, avatar, pendantId, fansLevel, ...now }), ...users];
}

interface EmotionListProps {
  sheet: ParagraphSheet;
  id: MoodId;
  onClose: () => void;
}

/** The readers who have left one mood at the paragraph. */
export const EmotionList = observer(function EmotionList({ sheet, id, onClose }: EmotionListProps) {
  // The page number goes to the service as it comes, and `signal` lets the scroller give up a
  // request.
  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) =>
      (await orTell(api.getEmotionListById(sheet.place, String(id), pageIndex), signal)).data,
    { isTimed: true, idOf: (user) => user.userId },
  );
  // The own row is added to all loaded items together, not page by page, so it stands once at the
  // top. `isEmpty` must look at this result: with no items and a fresh choice there is still one
  // row.
  const users = withReader(items, sheet, id);
  return (
    <Scroller
      {...frame}
      isEmpty={!users.length}
      enablePullDown={false}
      lead={<PullToClose onClose={onClose} />}
      empty={<Nobody />}
    >
      <LazyList items={users} itemSize={90}>
        {(user) => <Row key={user.userId} user={user} />}
      </LazyList>
    </Scroller>
  );
});

/**
 * The icon follows the user's own `emotionId`, which is why `withReader` has to fill it in for the
 * reader's row.
 */
function Row({ user }: { user: User }) {
  const context = usePageContext();
  return (
    <TapArea className={css.row} onTap={() => openPerson(context, user)}>
      <UserInfo user={user} fields={FIELDS} trailing={<MoodIcon id={user.emotionId} />} />
      <TapName className={css.time}>{user.createTime}</TapName>
    </TapArea>
  );
}

const Nobody = () => (
  <p className={css.nobody}>
    咦？没有人发这个心情呢...
    <img src={asset("resources/imgs/mascot_asking.png")} alt="" />
  </p>
);
