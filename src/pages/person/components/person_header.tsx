/*
 * Draws the head of somebody's page from one PersonInfo: portrait, name, figures, and previews of
 * their books and book lists. It loads nothing itself, and the previews are left out when their
 * totals are 0. What can be tapped is wrapped in a Reportable, whose node.onTap takes the action,
 * and most of these taps open a page through useOpen.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { TopToBottomBookItem } from "#components/book_item/top_to_bottom_book_item.tsx";
import { BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { ExpBadge } from "#components/level/exp_badge.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { wornFrames } from "#components/user_info/user_avatar.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { PersonInfo, PersonUser } from "../services/models.ts";
import css from "./person_header.module.css";

/**
 * Narrows navigate to the url alone, so that callers can't pass it anything else. It is a hook, so
 * components call it while they render and use the result in their taps.
 */
const useOpen = () => {
  const navigate = useNavigate();
  return (url: string) => navigate(url);
};

/** Somebody's picture. Its pendant leads to where readers get one like it. */
const Portrait = observer(function Portrait({ user }: { user: PersonUser }) {
  const open = useOpen();
  const { userId, avatar, avatarPendantId, avatarPendantImg } = user;
  // A frame kept in wornFrames goes before the one that came with the user. Id and url fall back
  // separately, each only where the store has undefined.
  const { id = avatarPendantId, url = avatarPendantImg } = wornFrames.getItem(userId) ?? {};
  const picture = <Avatar size={60} avatarUrl={avatar} pendantUrl={url} />;
  // Without a pendant there is nowhere to lead, so the picture is no button and sends no report of
  // its own.
  if (!url) return picture;
  const data = new ReportableData({ element: "heads", elementType: "dressup", elementId: id });
  // The page opens only after whoActs has given a truthy answer; otherwise the tap ends here.
  const tap = async () => {
    if (await whoActs()) open(`/decorate?pendantId=${id}`);
  };
  return (
    <Reportable data={data}>
      {(node) => (
        <button type="button" aria-label="头像挂件" onClick={node.onTap(() => void tap())}>
          {picture}
        </button>
      )}
    </Reportable>
  );
});

interface FigureProps {
  value: ReactNode;
  label: string;
  /** Where it leads, and what that is to reports. */
  url?: string;
  /**
   * Matters only together with url, since a figure without one is not wrapped for reports.
   */
  element?: string;
}

/** So many digits fit beside each other; longer numbers are smaller. */
const DIGITS = 6;

function Figure({ value, label, url, element }: FigureProps) {
  const open = useOpen();
  // Counts the characters of the value as text, so signs and units count too. The value should be
  // a string or a number: an element would be measured as "[object Object]".
  const { length } = String(value);
  // The size shrinks in proportion, so that the whole keeps about the width of six digits at 24:
  // eight characters give 24 * 6 / 8 = 18. Up to six, the stylesheet decides.
  const content = (
    <>
      <span className={css.value} style={{ fontSize: length > DIGITS ? ppx((24 * DIGITS) / length) : undefined }}>
        {value}
      </span>
      <span className={css.label}>
        {label}
        {url && <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />}
      </span>
    </>
  );
  // A plain span for a figure that leads nowhere, such as the days of reading, so that it can't be
  // tapped or focused as a button.
  if (!url) return <span className={css.figure}>{content}</span>;
  return (
    <Reportable data={new ReportableData({ element })}>
      {(node) => (
        <button type="button" className={css.figure} onClick={node.onTap(() => open(url))}>
          {content}
        </button>
      )}
    </Reportable>
  );
}

interface PersonHeaderProps {
  info: PersonInfo;
  /** The page was opened from the author's own, to which the button then leads back. */
  isFromAuthor: boolean;
}

function AuthorButton({ authorId, isFromAuthor }: { authorId?: string; isFromAuthor: boolean }) {
  const context = usePageContext();
  const open = useOpen();
  // Closing goes back to the author's page that is already open beneath, instead of opening it a
  // second time on top.
  const tap = () => (isFromAuthor ? context.close() : open(`/author/${authorId}?jumpPop=1`));
  return (
    <Reportable data={new ReportableData({ element: "author" })}>
      {(node) => (
        <button type="button" className={css.author} onClick={node.onTap(tap)}>
          作家主页
        </button>
      )}
    </Reportable>
  );
}

interface MoreProps {
  title: string;
  /**
   * Comes with its unit, as Title only puts 全部 before it: 12 books arrive as "12本" and read
   * "全部12本".
   */
  count: string;
  url: string;
  element: string;
}

function Title({ title, count, url, element }: MoreProps) {
  const open = useOpen();
  return (
    <Reportable data={new ReportableData({ element })}>
      {(node) => (
        <ModuleTitle
          title={title}
          actionTitle={`全部${count}`}
          actionIcon="link"
          onTapAction={node.onTap(() => open(url))}
        />
      )}
    </Reportable>
  );
}

/** The others are a tap away. */
const MOST_LISTS = 200;
/**
 * commentCount has to follow the spread, or the value from BookListFields.desc would win.
 */
const LIST_FIELDS = { ...BookListFields.desc, commentCount: false };

/** Who somebody is, what they have read, and their book lists. */
export function PersonHeader({ info, isFromAuthor }: PersonHeaderProps) {
  const { userInfo: user, bookShelfInfo: books, bookListInfo: lists } = info;
  const page = `/person/${user.userId}`;
  // The heading still gives lists.total, which can be greater than what is drawn. The mark for the
  // last item goes by this cut list, so it falls on the last one that shows.
  const shownLists = lists.items.slice(0, MOST_LISTS);
  // The name's data-coloured is undefined rather than false when the colour is off, because React
  // would write false out as an attribute, and a selector for its mere presence would still match.
  return (
    <div className={css.header}>
      <section className={css.person}>
        <Portrait user={user} />
        <div className={css.name}>
          <h1 data-coloured={user.changeNameColor === 1 || undefined}>{user.nickName}</h1>
          {user.expLevel > 0 && <ExpBadge level={user.expLevel} />}
        </div>
        <div className={css.figures}>
          <Figure value={user.readTimeStr} label="阅读天数" />
          <Figure value={user.badgeInfo.total} label="获得勋章" url={`${page}/badge`} element="medal" />
          <Figure
            value={user.relateUserNum}
            label="关注"
            url={`/community/myfocus/userlist?userId=${user.userId}`}
            element="myfollow"
          />
          <Figure value={user.fansNum} label="粉丝" url={`/community/myfans?userId=${user.userId}`} element="myfans" />
        </div>
        {user.isAuthor !== 0 && <AuthorButton authorId={user.authorId} isFromAuthor={isFromAuthor} />}
      </section>
      {books.total > 0 && (
        <section>
          <Title title="读过的书" count={`${books.total}本`} url={`${page}/bookshelf`} element="allbooks" />
          <ReportableBooks data={new ReportableData({ module: "readed" })}>
            <Grid className={css.books} columns={4} itemWidth={TopToBottomBookItem.itemWidth}>
              {books.items.map((book, index) => (
                <TopToBottomBookItem key={book.bookId} book={book} index={index} fields={{}} />
              ))}
            </Grid>
          </ReportableBooks>
        </section>
      )}
      {lists.total > 0 && (
        <section>
          <Title title="TA的书单" count={`${lists.total}个`} url={`${page}/booklist`} element="allbooklist" />
          {shownLists.map((bookList, i) => (
            <DefaultBookListController key={bookList.bookListId} bookList={bookList}>
              <BookListItem bookList={bookList} fields={{ ...LIST_FIELDS, isLast: i === shownLists.length - 1 }} />
            </DefaultBookListController>
          ))}
        </section>
      )}
    </div>
  );
}
