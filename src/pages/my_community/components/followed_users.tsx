import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/community/services/api.ts";
import { UserRow } from "./user_row.tsx";

interface FollowedUsersProps {
  userId?: string;
  onTotal: (total: number) => void;
}

/** The people whom somebody follows. */
export function FollowedUsers({ userId, onTotal }: FollowedUsersProps) {
  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) => {
      const { data } = await api.getMyFocusUserList(pageIndex, userId);
      if (!signal.aborted) onTotal(data.total);
      return { ...data, keepsRows: pageIndex > 1 };
    },
    { isTimed: true, idOf: (user) => user.userId },
  );
  const page = new ReportableData({ eventType: "P", page: "myfollow", pageType: "heads", pageId: userId });
  const empty = userId === undefined ? "关注TA，知道TA的小秘密哦" : "TA还未关注任何用户";
  return (
    <Reportable data={page} isVisibleReporter>
      <Scroller {...frame} empty={ScrollerEmpty.normal(empty)}>
        <LazyList items={items} itemSize={68}>
          {(user) => <UserRow key={user.userId} user={user} />}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
