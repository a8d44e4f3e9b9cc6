/*
 * Supplies comments for the demo from one well-filled set of fields, which a caller can replace in
 * part.
 */
import { Comment } from "#components/comment/comment.ts";

/**
 * The second reply answers the first: its `replyUserId` and `replyUserName` repeat the first one's
 * `userId` and `nickName`, so change them together.
 */
export const REPLIES = [
  {
    replyId: "r1",
    content: "第三章就埋下了，我翻回去看了。",
    nickName: "半糖去冰",
    userId: "12",
    createTime: "昨天",
    likeCount: 3,
  },
  {
    replyId: "r2",
    content: "作者大大来了[emoji=1f600]",
    nickName: "山有木兮",
    isAuthor: 1,
    authorId: "4",
    replyUserId: "12",
    replyUserName: "半糖去冰",
    createTime: "刚刚",
  },
];

/**
 * Holds no id, since `sampleComment` adds it. Later spreads win there: `more` can replace any
 * field here and even the id.
 */
const BASE = {
  content: "灯笼为什么是灭的，看到最后一章才懂。后劲很大，像一杯放凉了的茉莉花茶。",
  nickName: "林小满",
  userId: "11",
  expLevel: 12,
  createTime: "3分钟前",
  likeCount: 28,
  replyCount: 5,
  replyList: REPLIES,
  bookId: "1",
  chapterId: "3",
  bookName: "长街有灯",
  authorName: "山有木兮",
  bookStatusStr: "连载",
  wordsCountStr: "86万字",
  chapterName: "第三章 风雪夜归人",
  paragraphContent:
    "她把灯笼挂在檐下，又看了看天色。雪还没有停，巷子口的脚印已经被盖住了。有人在远处敲了三下梆子，她数着，一，二，三，然后把门轻轻掩上，没有落锁。",
  roleId: "2",
  roleName: "沈青梧",
  bookListName: "睡前读两章",
};

/** A comment with all that one can have; what is given goes before. */
export const sampleComment = (id: string, more: object = {}) => Comment.fromJson({ ...BASE, id, ...more });
