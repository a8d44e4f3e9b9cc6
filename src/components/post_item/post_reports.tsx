/*
 * Adds reports to posts, topics and follow buttons by wrapping them in `Reportable`.
 * `ReportedPost` reports the card as seen and gives its child a controller from `reporting`, whose
 * handlers do the original work and report the tap. That controller carries `isReported`, by which
 * the card chooses `ReportedTagItem` and `ReportedFollowButton` over the plain ones.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { authorStore } from "#components/follow_button/authors.ts";
import { FollowAuthorButton, type FollowAuthorButtonProps } from "#components/follow_button/follow_author_button.tsx";
import { NamedBook } from "#components/rich_text/named_book.ts";
import { readText } from "#components/rich_text/read_text.ts";
import type { User } from "#components/user_info/user.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import type { Post } from "./post.ts";
import type { PostController } from "./post_controller.ts";
import { TagItem, type TagItemProps } from "./tag_item.tsx";

type Element = ConstructorParameters<typeof ReportableData>[0];

/**
 * By post id. The first result for an id stays for the life of the module.
 */
const extensions = new Map<string, Record<string, string>>();

/** What a post is like, for reports. Its text is read for it, so it is kept. */
function extensionOf({ postId = "", content, isAnonymous, userInfo, socialTagList, isVideo }: Post) {
  // `ReportedPost` asks at each render and `onTap` once more, so the text is not read again for
  // those.
  const known = extensions.get(postId);
  if (known) return known;
  const books = readText(content).filter((run) => run instanceof NamedBook);
  // Every value is a string. Books 12 and 34 in the text give `isbookrealation` "1" and `bookid`
  // "12,34"; without books they are "0" and "".
  const extension = {
    isbookrealation: books.length ? "1" : "0",
    bookid: books.map(({ bookId }) => bookId).join(),
    isanonymous: String(isAnonymous),
    isauthor: String(userInfo.isAuthor ?? 0),
    socialtagid: socialTagList.map(({ socialTagId }) => socialTagId).join(),
    isvideo: isVideo === 1 ? "1" : "0",
  };
  extensions.set(postId, extension);
  return extension;
}

/**
 * An author goes by `authorId`, anybody else by `userId`, with no falling back from one to the
 * other. Without the id there is no element, and `report` then sends nothing.
 */
const userElement = ({ isAuthor, authorId, userId }: User): Element | undefined => {
  const elementId = isAuthor === 1 ? authorId : userId;
  return elementId ? { element: "heads", elementType: isAuthor === 1 ? "authorid" : "userid", elementId } : undefined;
};

/** In hundredths of the whole, written as 0.37 and 1.0. */
function shareOf({ duration, current }: { duration: number; current: number }) {
  // 29.9 of 30 seconds is 0.9967, which rounds to 1 and is written "1.0". A duration of 0 counts
  // as a share of 0, which avoids dividing by it.
  const share = duration ? Math.round((current / duration) * 100) / 100 : 0;
  return Number.isInteger(share) ? share.toFixed(1) : String(share);
}

/**
 * Handlers not replaced here, such as `onTapTag`, stay as they are in `own`, since topics report
 * themselves. The replaced ones exist even where `own` lacks them, so the cover of a video can be
 * tapped and is reported in any case.
 */
function reporting(node: ReportableNode, post: Post, index: number, own: PostController): PostController {
  const { postId: elementId } = post;
  const report = (element?: Element) => element && node.copyWith(new ReportableData(element)).reportTap();
  const ofPost = { elementType: "postid", elementId };
  return {
    ...own,
    isReported: true,
    onTap() {
      own.onTap?.();
      // The same data with which `ReportedPost` reports the card as seen, so the two can be
      // matched.
      report({ element: "post", ...ofPost, elementIndex: index, extend1: extensionOf(post) });
    },
    onTapUser(user) {
      own.onTapUser?.(user);
      report(userElement(user));
    },
    onBook(book) {
      own.onBook?.(book);
      // The book is the element here, so the post it was tapped in travels in `extend1`.
      report({ element: "bookcover", elementType: "bookid", elementId: book.bookId, extend1: { postid: elementId } });
    },
    onTapVideo() {
      own.onTapVideo?.();
      report({ element: "videopost", ...ofPost });
    },
    onVideoProgress(progress) {
      own.onVideoProgress?.(progress);
      report({ element: "postplay", ...ofPost, extend1: { progressbar: shareOf(progress) } });
    },
    onComment() {
      own.onComment?.();
      report({ element: "reply", elementType: "commentdetail", elementId });
    },
    onLike(state) {
      // Reported before the like is sent, so it counts whether or not that succeeds. The result of
      // `own.onLike` has to go back to the button.
      report({ element: "likes", ...ofPost });
      return own.onLike?.(state);
    },
  };
}

/** A topic that tells when it is seen and tapped. */
export const ReportedTagItem = ({ tag, onTap }: TagItemProps) => (
  <Reportable
    data={new ReportableData({ element: "socialtag", elementType: "socialtagid", elementId: tag.socialTagId })}
    isVisibleReporter
  >
    {(node) => <TagItem tag={tag} onTap={node.onTap(onTap)} />}
  </Reportable>
);

/** Tells when a followed author is seen, and when one comes to be followed. */
export const ReportedFollowButton = observer(function ReportedFollowButton(props: FollowAuthorButtonProps) {
  const { authorId } = props;
  // The store knows of follows made since the post was loaded, so it goes before the prop. With
  // `??` a stored `false` counts as well.
  const isFollowed = authorStore.getItem(authorId)?.isFollowed ?? props.isFollowed;
  // "1" stands for an author already followed, when seen; "0" goes with the change made through
  // the button.
  const dataOf = (elementType: "0" | "1") =>
    new ReportableData({ element: "follow", elementType, elementId: authorId });
  return (
    <Reportable data={dataOf(isFollowed ? "1" : "0")} isVisibleReporter={isFollowed}>
      {(node) => <FollowAuthorButton {...props} onChange={() => node.copyWith(dataOf("0")).reportTap()} />}
    </Reportable>
  );
});

interface ReportedPostProps {
  post: Post;
  /** The place in its list, from 0. */
  index: number;
  controller: PostController;
  /**
   * Has to use the controller it is handed; the one in the props does not report.
   */
  children: (controller: PostController) => ReactNode;
}

/** Reports that a post's card was seen, and each tap on it: its child gets the controller that does so. */
export function ReportedPost({ post, index, controller, children }: ReportedPostProps) {
  const element = { element: "post", elementType: "postid", elementId: post.postId, elementIndex: index };
  return (
    <Reportable data={new ReportableData({ ...element, extend1: extensionOf(post) })} isVisibleReporter>
      {(node) => children(reporting(node, post, index, controller))}
    </Reportable>
  );
}
