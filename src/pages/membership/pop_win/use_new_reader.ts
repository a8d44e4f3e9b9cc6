import { useEffect, useEffectEvent, useState } from "react";
import type { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { useReader } from "#core/user/reader.ts";
import { Actor, isLogin } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { memberApi } from "../services/api.ts";

/**
 * A card was offered to whoever read then. Who logs in later may be a member already, or be offered another card: it closes
 * with that. `popWinType` is its own. Its user calls `ask` when the reader comes back from another page.
 */
export function useNewReader(popWinType: number, taps: OneAtATime) {
  const context = usePageContext();
  const reader = useReader();
  const [offered] = useState(() => ({ to: new Actor() }));
  const askAgain = async () => {
    const asker = new Actor();
    if (!(await isLogin({ needLogin: false }))) return;
    const { data } = await memberApi.getMemberPopWin();
    if (!asker.isPresent || !context.isOnTop) return; // asked again when they come back
    offered.to = asker;
    if (data.isMember) context.close("already");
    else if (data.popWinType !== popWinType) context.close(data); // which shows what they are offered, if anything
  };
  const ask = () => {
    if (!offered.to.isPresent) void taps.run(() => askAgain().catch(defaultOnError));
  };
  const askHere = useEffectEvent(() => {
    if (context.isOnTop) ask(); // else they have logged in on a page over it
  });
  useEffect(() => askHere(), [reader]);
  return { isNew: () => !offered.to.isPresent, ask };
}
