import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";

/** Tells the reader why the app has not done something: in its words, if it has any. */
export function tellRefusal(error: unknown) {
  const hasAnswered = error instanceof HiBridgeResult && !(error.data instanceof Error);
  Toast.show((hasAnswered && error.msg) || "网络异常");
}
