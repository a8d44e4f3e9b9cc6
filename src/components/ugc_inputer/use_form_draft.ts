import { reaction } from "mobx";
import { useEffect, useEffectEvent, useState } from "react";
import { draftOf } from "#core/draft/draft_of.ts";
import { useCloseWithWriter } from "#core/draft/use_close_with_writer.ts";
import { isNothing, type Written } from "#core/draft/written.ts";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import { mayLeave } from "./may_leave.ts";

/**
 * What a reader types into a form waits for them until it is sent. `bringBack` fills the form with the draft, to which a slow
 * phone may add what they have left before.
 */
export function useFormDraft(name: string, bringBack: (written: Written) => void) {
  const context = usePageContext();
  const [draft] = useState(() => draftOf(name));
  const fill = useEffectEvent(bringBack);
  useEffect(() => {
    void draft.open();
    return reaction(
      () => draft.written,
      (written) => isNothing(written) || fill(written),
      { fireImmediately: true },
    );
  }, [draft]);
  useCloseWithWriter(draft);
  usePopGuard(() => mayLeave(draft, context));
  return draft;
}
