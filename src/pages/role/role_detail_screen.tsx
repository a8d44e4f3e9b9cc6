/*
 * Shows one character, with the readers' comments below and a tool bar for commenting and giving.
 * Until the record is there, the scroller's frame stands in for the body; then the comment list
 * takes over and carries the character as its header. Writing a comment ends in a delayed renewal
 * of that list through its ref. The tool bar goes away if loading fails with nothing to show, or
 * if the list reports a refusal.
 */
import { useEffect, useRef, useState } from "react";
import { writeComment } from "#components/comment/write_comment.ts";
import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { PostToolBar } from "#components/post_toolbar/post_toolbar.tsx";
import { HOURS, Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { flag } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Storage } from "#core/storage/storage.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { RoleDetailCommentList } from "./components/detail/role_detail_comment_list.tsx";
import { RoleDetailHeader } from "./components/detail/role_detail_header.tsx";
import css from "./role_detail_screen.module.css";
import { api } from "./services/api.ts";

const SHOWED_TIP = "Role.Detail.showedBubbleTips";
/** A new comment is in the list after so many milliseconds. */
const PUBLISHED = 2000;

/** Whether to say, once for all characters, what red beans do. */
async function takeTip() {
  // The mark is set as soon as the tip is granted, so a second call gives false.
  if (await Storage.getIfReady(SHOWED_TIP, flag)) return false;
  void Storage.setItem(SHOWED_TIP, true);
  return true;
}

interface RoleDetailScreenProps {
  roleId: string;
  /** "1": the book shows too. */
  showBook?: string;
}

/** A character of a book: how loved they are, how they sound, and what readers say of them. */
export default function RoleDetailScreen({ roleId, showBook }: RoleDetailScreenProps) {
  const context = usePageContext();
  const load = async () => (await api.getRoleInfo(roleId)).data;
  const [hasFailed, setFailed] = useState(false);
  const { frame, record: role } = useRecord(load, {
    isPublic: true,
    freshFor: HOURS,
    isTimed: true,
    // Matters only while there is no role: once one is loaded, the tool bar shows despite an
    // earlier failure.
    onFailure: () => setFailed(true),
  });
  const [isTipped, setTipped] = useState(false);
  // Nothing here sets it back to true, so after a refusal the bar stays away until the screen is
  // mounted anew.
  const [canComment, setCanComment] = useState(true);
  const fade = useFade(12, 56);
  const comments = useRef<{ renew: () => void }>(null);
  const isLoaded = !!role;
  // Depends on the flag and not on `role`: a renewed record would otherwise call `takeTip` again,
  // get false and hide the tip. Waiting for the load also keeps a failed page from using the tip
  // up.
  useEffect(() => {
    if (isLoaded) void takeTip().then(setTipped);
  }, [isLoaded]);

  const write = async () => {
    // The draft is named after the character, so text left unfinished for one doesn't turn up at
    // another.
    const { published } = writeComment(context, {
      draft: draftOf(`role ${roleId}`),
      title: "发表评论",
      placeholder: "调戏一下~",
      minLength: 5,
      maxLength: 2000,
      isPlain: true,
      success: "评论成功",
      send: ({ content }) => api.addComment(roleId, content),
    });
    // Renewing at once could miss the new comment. The list may be gone when the time is up, hence
    // the optional call.
    if (await published) setTimeout(() => comments.current?.renew(), PUBLISHED);
  };
  const header = role && (
    <div ref={fade.start}>
      <RoleDetailHeader role={role} showBook={showBook === "1"} />
    </div>
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "roledetail", pageId: roleId })} isVisibleReporter>
      <FadingPage fade={fade} title="角色详情">
        <div className={css.page}>
          <div className={css.body}>
            {role ? (
              <RoleDetailCommentList
                ref={comments}
                roleId={roleId}
                header={header}
                onRefused={() => setCanComment(false)}
              />
            ) : (
              <Scroller {...frame} enablePullDown={false} top="var(--insetTop)" />
            )}
          </div>
          {(role || !hasFailed) && canComment && (
            <Reportable data={new ReportableData({ elementType: "commentdetail" })} isVisibleReporter>
              <PostToolBar
                type="comment_redbean_gift"
                bookId={role?.book?.bookId}
                roleId={roleId}
                onComment={() => void write()}
                tip={isTipped && <p className={css.tip}>送红豆/送礼物，助角色涨人气</p>}
              />
            </Reportable>
          )}
        </div>
      </FadingPage>
    </Reportable>
  );
}
