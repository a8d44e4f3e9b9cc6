import { reportComment } from "#components/comment/report.ts";
import { buildOnError, toastMessage } from "#core/http/on_error.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/** The reader reads why before the page goes. */
const READING = 1000;

/** The `catch` of a page's first load: tells the reader, and leaves the page when the service says that its thing is gone. */
export const leaveWhenGone = (context: PageContext, goneCode: number) => (error: unknown) => {
  buildOnError({
    [goneCode](refusal) {
      toastMessage(refusal);
      setTimeout(() => context.close(), READING);
    },
  })(error);
  throw error; // the list shows that it could not load
};

/** Opens the app's form for reporting a comment or an answer in the community. */
export const reportTalk = (id: string | undefined) =>
  reportComment({ id, name: "墨柚社区评论回复", extra: "13533292403614004", subType: "1146" });
