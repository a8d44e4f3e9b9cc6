import { useState } from "react";
import type { Comment } from "#components/comment/comment.ts";
import type { Post } from "#components/post_item/post.ts";
import { buildOnError, toastMessage } from "#core/http/on_error.ts";
import { whoWrites } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { writeInCommunity } from "./write.tsx";

/** The reader reads why before the page goes. */
const READING = 1000;

interface SubjectOptions<Subject> {
  /** What the page before knows of it. */
  shown: () => Subject | undefined;
  load: () => Promise<Subject>;
  /** The service's code for one that is there no more, and who tells it to all who show it. */
  goneCode: number;
  onGone: () => void;
}

interface ListRequest {
  signal: AbortSignal;
  tell?: (error: unknown) => void;
}

/** What a page is about: a post or a comment on it, which readers can answer. */
export function useSubject<Subject extends Post | Comment>(options: SubjectOptions<Subject>) {
  const { load, goneCode, onGone } = options;
  const context = usePageContext();
  const [subject, setSubject] = useState(options.shown);

  const leave = buildOnError({
    [goneCode](refusal) {
      toastMessage(refusal);
      onGone();
      setTimeout(() => context.close(), READING);
    },
  });
  /**
   * Loads the subject together with the first page of its comments, whose list shows the failure of either. `tell`: what
   * the list wants done with it, instead of telling the reader.
   */
  const loadWith = async <Page>(firstPage: Promise<Page>, { signal, tell = leave }: ListRequest) => {
    const loading = load();
    try {
      const [found, page] = await Promise.all([loading, firstPage]);
      if (!signal.aborted) setSubject(found);
      return page;
    } catch (error) {
      // Of one that is gone there are no comments either, and their failure may come first.
      const reason = await loading.then(
        () => error,
        (ownError) => ownError,
      );
      if (!signal.aborted) tell(reason);
      throw reason;
    }
  };

  /** Opens the sheet for an answer, as it is for whoever writes. Gives whether that was published. */
  const answer = async (sheetFor: (subject: Subject) => Parameters<typeof writeInCommunity>[1]) => {
    if (!subject) return false;
    const writer = await whoWrites();
    const theirs = await writer?.theirs(subject, load);
    return !!theirs && writeInCommunity(context, sheetFor(theirs)).published;
  };
  return { subject, loadWith, answer };
}
