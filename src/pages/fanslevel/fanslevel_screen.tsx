/*
 * Shows a book's fan ranking as a paged list, with the reader's own bar laid over its lower end.
 * Every page load asks for the list and for the reader's standing together, so the first page
 * holds what the title and the bar need. The login flag comes by a way of its own and only changes
 * the bar's hint and tap. The footer is given the bar's height, so the last row can be scrolled
 * clear of it.
 */
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { openPerson } from "#components/user_info/open_person.ts";
import { RankedUser } from "#components/user_info/ranked_user.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { UserFans } from "./components/user_fans.tsx";
import css from "./fanslevel_screen.module.css";
import { api } from "./services/api.ts";

/**
 * Kept outside the component, so every row gets the same object on every render.
 */
const FIELDS = { membership: true, fansLevel: true };
/** A list this short ends without a line that says "no more". */
const SHORT = 5;
/** So high is the reader's own place, which lies over the end of the list, with the room around it. */
const BAR = `calc(${ppx(84)} + var(--insetBottom))`;

const explain = () => void ZqNavigator.navigateTo(HelpCenter.helpCenterUrl({ androidCat: 11486, iosCat: 11573 }));

/** The readers who gave most for a book. */
export default function FanslevelScreen({ bookId }: { bookId: string }) {
  const context = usePageContext();
  /** Asked beside the list: later, readers would see for a moment that they should log in. */
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false })) ?? false;
  // `first` feeds the title and the bar, `items` the rows. The bar is drawn only once `first` is
  // there, and is left out while the list is stale.
  const { frame, items, first, isStale } = useScrollerList(
    async ({ pageIndex }) => {
      // If either request fails, the whole page load fails, so no page comes without a standing.
      // The standing is asked again with each page, though only the one in `first` is drawn.
      const [{ data }, standing] = await Promise.all([api.getFansList(bookId, pageIndex), api.getUserFansInfo(bookId)]);
      return { ...data, standing: standing.data };
    },
    { isTimed: true, idOf: (user) => user.userId },
  );
  const how = (
    <button type="button" className={css.how} onClick={explain}>
      如何获取粉丝值&gt;
    </button>
  );
  // A row's rank is its index in `items` plus one, so the 21st row shows 21 whatever the service
  // says. With 5 rows the footer is bare room, with 6 it says that there are no more.
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "bookfans", pageId: bookId })} isVisibleReporter>
      <Page
        title={first?.totalFans ? `粉丝榜(${first.totalFans})` : "粉丝榜"}
        trailing={
          <button type="button" className={css.rule} onClick={explain}>
            规则
          </button>
        }
      >
        <div className={css.body}>
          <Scroller
            {...frame}
            empty={ScrollerEmpty.tail("该作品目前暂无粉丝", { tail: how })}
            footer={
              items.length > SHORT ? (
                ScrollerFooter.imageNoMore({ margin: { bottom: BAR } })
              ) : (
                <ScrollerFooter height={BAR} />
              )
            }
          >
            <LazyList items={items} itemSize={68}>
              {(user, i) => (
                <RankedUser
                  key={user.userId}
                  rank={i + 1}
                  user={user}
                  fields={FIELDS}
                  onTap={() => openPerson(context, user)}
                >
                  {user.endanCount ?? 0}
                </RankedUser>
              )}
            </LazyList>
          </Scroller>
          {first && !isStale && <UserFans standing={first.standing} isLoggedIn={isLoggedIn} />}
        </div>
      </Page>
    </Reportable>
  );
}
