import { Comment } from "#components/comment/comment.ts";
import { commentStore } from "#components/comment/store.ts";
import { authorStore } from "#components/follow_button/authors.ts";
import { LikedStore } from "#components/like_button/liked_store.ts";
import { User } from "#components/user_info/user.ts";
import { ownPictures } from "#core/http/own_address.ts";
import { by, extras, int, model, text } from "#core/model/decode.ts";
import { forPresentReader } from "#core/user/reader.ts";
import { VideoInfo } from "./video_info.ts";

const some = text.or("");

/** What a post is about. */
export class SocialTag extends model({ socialTagId: text, socialTagName: some }) {}

class RankInfo extends model({ name: some, url: some, rankNum: int.or(0) }) {}

/** A book that belongs to a post's video. */
class BookInfoItem extends model({
  bookId: text.required,
  bookName: some,
  authorName: some,
  rankInfo: by((found) => RankInfo.fromJson(found ?? {})),
}) {}

/** What a reader or an author has posted in the community. */
export class Post extends model({
  postId: text,
  title: some,
  /** As the service keeps texts. */
  content: some,
  imgList: ownPictures,
  isVideo: int.or(0),
  videoInfo: by((found) => VideoInfo.fromJson(found ?? {})),
  socialTagList: extras(SocialTag).or([]),
  bookInfoList: extras(BookInfoItem).or([]),
  userInfo: by((found) => User.fromJson(found ?? {})),
  /** 1: the reader's own. */
  isOwn: int.or(0),
  isAnonymous: int.or(0),
  commentCount: int.or(0),
  /** Of which the card shows the first. */
  commentList: extras(Comment).or([]),
  likeCount: int.or(0),
  /** 1: the reader likes it. */
  isLike: int.or(0),
  createTime: int.or(0).from("createTimeOrigin"),
  /** As it is shown. */
  createTimeText: some.from("createTime"),
  isTop: int.or(0),
}) {
  /** A page that opens a post leaves it here, so that the next one has something to show at once. */
  static target?: Post;

  static getTarget(postId: string) {
    return Post.target?.postId === postId ? Post.target : undefined;
  }
}

interface PostState {
  isLiked: boolean;
  likeCount: number;
  commentCount: number;
  isDeleted: boolean;
}

/** What can change of a post while it is shown, by its id: every card and page of it follows. */
class PostStore extends LikedStore<PostState> {
  /** Takes over what posts say that the service has just sent, with their comments and authors. */
  keep(posts: readonly Post[]) {
    for (const { postId, isLike, likeCount, commentCount, commentList, userInfo } of posts) {
      this.learn(postId, { ...this.told(postId, isLike === 1, likeCount), commentCount });
      commentStore.keep(commentList);
      const { isAuthor, authorId, isFollowed } = userInfo;
      if (isAuthor === 1 && isFollowed !== undefined) authorStore.learn(authorId, { isFollowed: isFollowed === 1 });
    }
    return posts;
  }

  /**
   * Called as a load of posts begins. Gives what keeps them when they come, unless their reader has logged out by then.
   */
  expect() {
    return forPresentReader((posts: readonly Post[]) => this.keep(posts));
  }
}

export const postStore = new PostStore();
