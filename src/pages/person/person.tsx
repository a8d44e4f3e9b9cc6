/*
 * Shows somebody's page: a header, a tab of their posts and a tab of their comments, with a bar to
 * follow them unless the page is the reader's own. useRecord loads the person through loadPerson,
 * and until that is there a bare Scroller takes the place of the tabs. The tabs receive the
 * record's loader as `reload`, so that a list can have the head loaded anew. Whether the person is
 * followed is read from personStore, which loadPerson and followPerson write to.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { personStore } from "#components/follow_button/authors.ts";
import { FollowButton } from "#components/follow_button/follow_button.tsx";
import { Page } from "#components/page/page.tsx";
import { HOURS, Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Actor, getCurrentUserId } from "#core/user/user.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { CommentFilter } from "./components/comment_filter.tsx";
import { CommentTab } from "./components/comment_tab.tsx";
import { PersonHeader } from "./components/person_header.tsx";
import { PostTab } from "./components/post_tab.tsx";
import css from "./person.module.css";
import type { PersonUser } from "./services/models.ts";
import { followPerson, loadPerson } from "./services/person_page.ts";
import type { Reload } from "./services/use_reload.ts";

/**
 * These are positions in the `tabs` array below, so its order and these numbers have to change
 * together.
 */
const [POSTS, COMMENTS] = [0, 1];
/**
 * The type that stands for every kind of comment, both in the list's query and in countOf.
 */
const ALL = -1;

interface PersonProps {
  userId: string;
  /** "community": the posts come first. */
  tab?: string;
  /** "1": the page was opened from that of the same author. */
  jumpPop?: string;
}

/** A reader's or an author's page: who they are, what they have posted, and what they have said of books. */
export default function Person({ userId, tab, jumpPop }: PersonProps) {
  // The record gives the header, the counts and the follow bar their data. Loading it also tells
  // personStore whether the reader follows this person.
  const { frame, record: person } = useRecord(() => loadPerson(userId), {
    isPublic: true,
    // With isOwn 1 the record is fresh for 0, so it is not relied on when readers return to their
    // own page; anybody else's uses HOURS.
    freshFor: ({ info }) => (info.userInfo.isOwn === 1 ? 0 : HOURS), // it leads to pages where readers change theirs
    isTimed: true,
  });
  const page = new ReportableData({ eventType: "P", page: "hishomepage", pageId: userId });
  return (
    <Page>
      {person ? (
        <Reportable data={page} isVisibleReporter>
          <Tabs
            userId={userId}
            person={person}
            initialIndex={tab === "community" ? POSTS : COMMENTS}
            isFromAuthor={jumpPop === "1"}
            reload={frame.onLoad}
          />
        </Reportable>
      ) : (
        <Scroller {...frame} enablePullDown={false} />
      )}
      {person && person.info.userInfo.isOwn !== 1 && <FollowBar userId={userId} user={person.info.userInfo} />}
    </Page>
  );
}

interface TabsProps {
  userId: string;
  /**
   * Taken from loadPerson itself, so the tabs follow whatever that function returns.
   */
  person: Awaited<ReturnType<typeof loadPerson>>;
  initialIndex: number;
  isFromAuthor: boolean;
  reload: Reload;
}

function Tabs({ userId, person, initialIndex, isFromAuthor, reload }: TabsProps) {
  const node = useReportable();
  // Kept here besides the tab component's own index, because the bar needs it to show the filter
  // beside the comments alone.
  const [tab, setTab] = useState(initialIndex);
  // It lives above CommentTab and is that tab's key. Another choice in the filter therefore mounts
  // a new list, which starts with no pages or scroll position of the old type.
  const [type, setType] = useState(ALL);
  const { info, postCount, countOf } = person;
  const change = (index: number) => {
    const elementId = index === COMMENTS ? "comment" : "post";
    // The tap is reported as a child of the page's node, so it belongs to the page that it was
    // made on. Without a node the tab still changes.
    node?.child(new ReportableData({ element: "tab", elementType: "tabname", elementId })).reportTap();
    setTab(index);
  };
  return (
    <NormalTabifyTabs
      initialIndex={initialIndex}
      onChange={change}
      header={<PersonHeader info={info} isFromAuthor={isFromAuthor} />}
      barBuilder={(bar) => (
        <div className={css.bar}>
          {bar}
          {tab === COMMENTS && <CommentFilter userId={userId} type={type} countOf={countOf} onChange={setType} />}
        </div>
      )}
      tabs={[
        {
          title: "社区帖子",
          subTitle: `(${postCount})`,
          scene: <PostTab userId={userId} person={info.userInfo} reload={reload} />,
        },
        {
          title: "作品评论",
          subTitle: `(${countOf(ALL)})`,
          scene: (
            <CommentTab key={type} userId={userId} type={type} isOwn={info.userInfo.isOwn === 1} reload={reload} />
          ),
        },
      ]}
    />
  );
}

/** A guest may have logged in on their own page. */
async function followOther(...[userId, user, isFollowed]: Parameters<typeof followPerson>) {
  // The Actor is made before the wait for the user id, and asked after it whether it is still
  // present, so a change of reader in between stops the follow.
  const follower = new Actor();
  const isOwn = userId === (await getCurrentUserId());
  // Throwing here comes before any request, so neither the service nor the stores change, and the
  // button's onChange is rejected.
  if (isOwn || !follower.isPresent) throw new Error("Nobody follows themselves, or for another reader.");
  await followPerson(userId, user, isFollowed);
}

const FollowBar = observer(function FollowBar({ userId, user }: { userId: string; user: PersonUser }) {
  // The store is read rather than user.isRelated, which stays as it was loaded. After a follow
  // followPerson changes the store, and the bar redraws. Somebody the store doesn't know counts as
  // not followed.
  const isFollowed = personStore.getItem(userId)?.isFollowed ?? false;
  // elementType is the reverse of the present state: "1" while the person is not followed, "0"
  // once they are.
  const data = new ReportableData({
    page: "hishomepage",
    pageId: userId,
    element: "follow",
    elementType: isFollowed ? "0" : "1",
    elementId: userId,
  });
  return (
    <Reportable data={data}>
      {(node) => (
        <div className={css.follow}>
          <FollowButton
            size="md"
            width="100%"
            isFollowed={isFollowed}
            canUnfollow
            onTap={() => node.reportTap()}
            onChange={(isFollowed) => followOther(userId, user, isFollowed)}
          />
        </div>
      )}
    </Reportable>
  );
});
