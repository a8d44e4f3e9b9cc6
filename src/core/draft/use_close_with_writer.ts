import { useEffect, useState } from "react";
import { useForgetWithReader } from "#core/user/reader.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { Draft } from "./draft.ts";

/** Closes the page or sheet on which somebody writes as soon as somebody else reads. Gives the draft with which to send it. */
export function useCloseWithWriter(written?: Draft) {
  const context = usePageContext();
  const [draft] = useState(() => written ?? new Draft());
  const meet = async () => {
    if (!(await draft.isOfReader())) context.close();
  };
  useEffect(() => void meet(), []);
  useForgetWithReader(() => void meet());
  return draft;
}
