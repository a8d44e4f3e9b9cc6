/*
 * Binds the search input to the shared search state and turns a submit into a search. Each change
 * goes to the state, together with whether an input method is still composing, and the end of a
 * composition sends the text once more as final. A submit takes the typed text or else the default
 * keyword, starts the search and then reports the tap.
 */
import { observer } from "mobx-react-lite";
import { type FormEvent, type RefObject, useCallback } from "react";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import type { SearchState } from "../search_state.ts";
import css from "./search_field.module.css";

interface SearchFieldProps {
  /**
   * Owned by the parent, which can therefore focus the field as well.
   */
  ref: RefObject<HTMLInputElement | null>;
  state: SearchState;
  /** Stands in the empty field, and is looked for when that is submitted. */
  defaultKeyword?: string;
  onSearch: (keyword: string) => void;
}

/** Where the reader types what they look for. */
export const SearchField = observer(function SearchField(props: SearchFieldProps) {
  const { ref: field, state, onSearch } = props;
  // A default of mere spaces becomes empty; the placeholder then falls back to the general text
  // and a submit has nothing to look for.
  const defaultKeyword = props.defaultKeyword?.trim();
  const node = useReportable();

  const focus = useCallback(() => field.current?.focus(), [field]);

  // Without preventDefault the browser would submit the form itself and load a page.
  function submit(event: FormEvent) {
    event.preventDefault();
    // Read from the raw text, not from `state.keyword`, and trimmed, so spaces alone count as
    // nothing typed.
    const typed = state.text.trim();
    const keyword = typed || defaultKeyword;
    if (!keyword) {
      // Neither text nor default: removes stray spaces, so the placeholder shows again, and keeps
      // the reader in the field.
      state.clear();
      return focus();
    }
    onSearch(keyword);
    // The page tells the two sources apart: typed text counts for the suggestions, the default for
    // the hot words.
    const data = new ReportableData({
      page: typed ? "searchassociate" : "searchhot",
      pageId: keyword,
      element: "postsearch",
      elementType: "keywords",
      elementId: keyword,
    });
    node?.child(data).reportTap();
  }
  // The tap moves the focus to the button, so it is given back to the field for typing to go on.
  function clear() {
    state.clear();
    focus();
  }

  return (
    <form className={css.form} onSubmit={submit}>
      <ExtendedFocusNode field={field}>
        <input
          ref={field}
          className={css.field}
          type="search"
          enterKeyHint="search"
          aria-label="搜索"
          placeholder={defaultKeyword || "搜索你感兴趣的内容"}
          value={state.text}
          onChange={({ target, nativeEvent }) =>
            state.type(target.value, { isComposing: (nativeEvent as InputEvent).isComposing })
          }
          onCompositionEnd={({ currentTarget }) => state.type(currentTarget.value)}
          onClick={() => state.input(state.keyword)}
        />
      </ExtendedFocusNode>
      {state.keyword && (
        <button type="button" className={css.clear} aria-label="清除" onClick={clear}>
          <SvgIcon name="resources/icons/close.svg" width={ppx(14)} />
        </button>
      )}
    </form>
  );
});
