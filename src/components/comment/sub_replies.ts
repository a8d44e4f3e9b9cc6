import { action, makeObservable, observable, observableRef } from "mobx";
import { forPresentReader } from "#core/user/reader.ts";
import { commentItemApi } from "./api.ts";
import type { Comment } from "./comment.ts";
import type { Reply } from "./reply.ts";
import { replyStore } from "./store.ts";

const PAGE_SIZE = 10;
const FRESH_SIZE = 2;

/** The answers that the reader has not deleted since they were asked for. */
const stillThere = (replies: readonly Reply[]) => replies.filter(({ replyId }) => !replyStore.isDeleted(replyId));

/** The answers below one comment: those that came with it, and what has been loaded or written since. */
export class SubReplies {
  items: readonly Reply[];
  /** How many there are in all. */
  count: number;
  isLast = false;
  readonly #comment: Comment;

  constructor(comment: Comment) {
    this.#comment = comment;
    this.items = stillThere(comment.replyList).slice(0, PAGE_SIZE); // a comment draws all its answers at once: more come when the reader wants them
    this.count = comment.replyCount ?? 0;
    makeObservable(this, {
      items: observableRef,
      count: observable,
      isLast: observable,
      afterReply: action,
      remove: action,
    });
  }

  get hasMore() {
    return this.count >= 2 && !this.isLast && this.items.length < this.count;
  }

  loadMore() {
    return this.#load(Math.trunc(this.items.length / PAGE_SIZE) + 1, PAGE_SIZE);
  }

  /** The reader has answered: shows it where the end of the answers is in sight. */
  async afterReply() {
    if (this.items.length < 2 && this.count > 1) this.count++;
    else await this.#load(Math.trunc((this.items.length + 2) / FRESH_SIZE), FRESH_SIZE);
  }

  remove({ replyId }: Reply) {
    this.items = this.items.filter((reply) => reply.replyId !== replyId);
    this.count--;
  }

  async #load(pageIndex: number, pageSize: number) {
    const { bookId, chapterId, commentId } = this.#comment;
    const add = forPresentReader(this.#add);
    add((await commentItemApi.getReplies({ bookId, chapterId, commentId }, pageIndex, pageSize)).data);
  }

  #add = action(({ total, isLast, items: found }: { total?: number; isLast?: number; items: Reply[] }) => {
    replyStore.keep(found);
    const items = stillThere(found);
    const isNew = ({ replyId }: Reply) => !items.some((reply) => reply.replyId === replyId);
    this.items = [...this.items.filter(isNew), ...items];
    this.count = total === undefined ? this.count : total - (found.length - items.length);
    this.isLast = isLast === 1;
  });
}

const known = new WeakMap<Comment, SubReplies>();

/** Answers stay with their comment, whose row comes and goes as the list is scrolled. */
export function subRepliesOf(comment: Comment) {
  const replies = known.get(comment) ?? new SubReplies(comment);
  known.set(comment, replies);
  return replies;
}
