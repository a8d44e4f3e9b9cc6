import { useEffect, useRef } from "react";
import { useForgetWithReader } from "#core/user/reader.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/**
 * Closes the page or sheet on which somebody writes as soon as somebody else reads: nobody is to publish what another has
 * written. Who was logged out may go on, and so may a guest who logs in.
 */
export function useCloseWithWriter() {
  const context = usePageContext();
  const writer = useRef<string>(undefined);
  const meet = async () => {
    const reader = await getCurrentUserId();
    writer.current ??= reader;
    if (reader && reader !== writer.current) context.close();
  };
  useEffect(() => void meet(), []);
  useForgetWithReader(() => void meet());
}
