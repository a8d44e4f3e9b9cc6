import { observer } from "mobx-react-lite";
import { Badge } from "#components/badge/badge.tsx";
import { badgeStore } from "#components/badge/store/badge.ts";
import { Grid } from "#components/grid/grid.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { AUTHOR_SITE } from "#core/http/addresses.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { myStore } from "../services/my_store.ts";
import css from "./my_entries.module.css";

interface Entry {
  title: string;
  icon: string;
  element: string;
  /** Absent: the app's daily check-in. */
  url?: string;
  /** Where its red dot is kept. */
  dot?: string;
  isForGuests?: boolean;
}

const ENTRIES: readonly Entry[] = [
  { title: "我的记录", icon: "purchased", element: "myrecord", url: "/history", dot: "myPurchasedIsRed" },
  { title: "签到", icon: "checkin", element: "sign", dot: "checkInIsRed" },
  { title: "阅读时长", icon: "readingTime", element: "readtime", url: "/my/readingDuration", dot: "readingTimeIsRed" },
  { title: "评论/心情", icon: "comments", element: "commentmood", url: "/my/comments" },
  { title: "我的社区", icon: "community", element: "myhub", url: "/community/mycommunity" },
  { title: "等级/勋章", icon: "level", element: "level", url: "/my/level" },
  { title: "装扮空间", icon: "decorate", element: "dressup", url: "/decorate", dot: "myDecorateIsRed" },
  { title: "成为作家", icon: "becomeWriter", element: "antuor", url: AUTHOR_SITE, isForGuests: true },
];
const NOT_FOR_TEENS = ["我的记录", "评论/心情", "我的社区"];

/** What was new has been seen: what the dot stood for is remembered. */
function seeNews(dot: string) {
  const isNew = badgeStore.showBadge(dot);
  myStore.followDot(dot);
  if (!isNew) return;
  if (dot === "myDecorateIsRed") void Storage.setItem(StorageKeys.seenDecorations, myStore.amounts?.decorationCnt ?? 0);
  if (dot === "myPurchasedIsRed") void Storage.setItem(StorageKeys.hasNewPurchases, false);
}

async function checkIn() {
  await hibridge.invoke("/check/checkIn");
  await myStore.load();
}

/** The reader's own pages, as a card of round icons. */
export const MyGrid = observer(function MyGrid() {
  const navigate = useNavigate();
  const { user, isTeenMode } = myStore;
  const isShown = ({ title }: Entry) =>
    !(isTeenMode && NOT_FOR_TEENS.includes(title)) && !(title === "我的社区" && user?.showCommunity === 0);
  const open = async ({ url, dot, isForGuests }: Entry) => {
    if (!isForGuests && !(await isLogin())) return;
    if (dot) seeNews(dot);
    if (url) navigate(url);
    else await checkIn().catch(defaultOnError);
  };
  return (
    <Grid columns={4} className={css.grid}>
      {ENTRIES.filter(isShown).map((entry) => (
        <Reportable key={entry.title} data={new ReportableData({ element: entry.element })} isVisibleReporter>
          {(node) => (
            <button type="button" className={css.entry} onClick={node.onTap(() => void open(entry))}>
              <Badge show={!!entry.dot && badgeStore.showBadge(entry.dot)} size={ppx(6)} offset={[ppx(6), ppx(6)]}>
                <span className={css.round}>
                  <SvgIcon name={`resources/icons/icon_profile_${entry.icon}.svg`} width={ppx(22)} />
                </span>
              </Badge>
              {entry.title}
            </button>
          )}
        </Reportable>
      ))}
    </Grid>
  );
});
