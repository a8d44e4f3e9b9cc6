import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { Debouncer } from "#core/debounce/debounce.ts";
import { useLatest } from "#core/store/latest.ts";
import { type FoundTag, topicApi } from "./topic_api.ts";

const PAUSE = 200;

/** Looks for tags and topics whenever the reader stops typing. `list` is for what scrolls through them. */
export function useTagSearch() {
  const latest = useLatest();
  const [debouncer] = useState(() => new Debouncer(PAUSE));
  const [found, setFound] = useState<readonly FoundTag[]>([]);
  const [hasFailed, setFailed] = useState(false);
  /** What the reader has typed last. */
  const typed = useRef("");
  /** What was asked for last. */
  const asked = useRef("");
  const list = useRef<HTMLDivElement>(null);
  useEffect(() => () => debouncer.cancel(), [debouncer]);
  useLayoutEffect(() => void list.current?.scrollTo(0, 0), [found]); // others begin with their first row

  async function ask(keyword: string) {
    asked.current = keyword;
    try {
      await latest.load(
        (signal) => topicApi.searchTag(keyword, signal),
        ({ data }) => {
          setFound(data.socialTagList);
          setFailed(false);
        },
      );
    } catch (error) {
      setFailed(true);
      if (asked.current === keyword) asked.current = ""; // the same word may be tried again
      throw error;
    }
  }
  function search(text: string) {
    const keyword = text.trim();
    typed.current = keyword;
    debouncer.cancel();
    if (keyword && keyword !== asked.current) return debouncer.run(() => void ask(keyword));
    if (keyword) return;
    asked.current = "";
    latest.cancel();
    setFound([]);
    setFailed(false);
  }
  /** For the same word, too: there may be more of it now. */
  const searchAgain = () => {
    if (typed.current) void ask(typed.current);
  };
  /** There after a failure that has left nothing to see. */
  const retry = hasFailed && !found.length ? searchAgain : undefined;
  return { found, list, search, searchAgain, retry };
}
