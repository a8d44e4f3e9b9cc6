import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";

/** The service looks at the text first. */
const BEING_CHECKED = [-23018, -23019];

/** The `catch` of whatever publishes a text. Gives `false`, at which the input sheet stays open with the text. */
export function sayWhyNotPublished(error: unknown) {
  const cause = error instanceof HttpError ? error.cause : undefined;
  if (!(cause instanceof UnexpectCodeError)) defaultOnError(error);
  else Toast.show(cause.msg || (BEING_CHECKED.includes(cause.code) ? "内容含敏感词，审核中" : "发表失败，请稍后再试"));
  return false as const;
}
