/*
 * Shows the log of calls as a list that can be cleared and filtered by kind and by word.
 * `CallList` filters the whole log on each render and hands the first matches to `Row`, which
 * shows a summary line and, once opened, the data and the answer. Both are MobX observers, so they
 * render again when observable state that they have read changes.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import css from "./call_list.module.css";
import type { Call, CallLog } from "./call_log.ts";
import { inWords, type Kind, kinds, summarize } from "./call_summary.ts";

/**
 * Limits the rows that are drawn, not the search: the filter runs before the cut, so an old call
 * still appears when fewer than 200 newer ones match.
 */
const SHOWN = 200;
const clock = new Intl.DateTimeFormat("en-GB", { timeStyle: "medium" });

/** What module and app have asked and told each other, newest first. */
export const CallList = observer(function CallList({ log }: { log: CallLog }) {
  // Each request asks for ten values first: they would drown the rest.
  const [hidden, setHidden] = useState<Kind[]>(["Data"]);
  const [word, setWord] = useState("");
  // The state lists what is hidden, so a kind that is added to `kinds` shows until it is turned
  // off.
  const toggle = (kind: Kind) =>
    setHidden(hidden.includes(kind) ? hidden.filter((other) => other !== kind) : [...hidden, kind]);
  // A call must be of a visible kind and contain the word, in upper or lower case; an empty word
  // lets everything through. Answers and errors are not searched.
  const calls = log.calls.filter(
    (call) =>
      !hidden.includes(summarize(call).kind) &&
      (!word || inWords([call.channel, call.method, call.data]).toLowerCase().includes(word.toLowerCase())),
  );
  return (
    <section className={css.calls} aria-label="Module and app">
      <header>
        <h2>Module and app</h2>
        <input
          type="search"
          placeholder="Filter"
          aria-label="Filter"
          onChange={(event) => setWord(event.target.value)}
        />
        <button type="button" onClick={() => log.clear()}>
          Clear
        </button>
      </header>
      <nav>
        {kinds.map((kind) => (
          <button type="button" key={kind} aria-pressed={!hidden.includes(kind)} onClick={() => toggle(kind)}>
            {kind}
          </button>
        ))}
      </nav>
      <ol>
        {calls.slice(0, SHOWN).map((call) => (
          <Row key={call.id} call={call} />
        ))}
        {!calls.length && <li>Nothing yet.</li>}
      </ol>
    </section>
  );
});

/**
 * An error takes the place of the note in the summary and of the answer in the details. An
 * undefined `took` means that no answer has come yet, which differs from an answer after 0 ms.
 */
const Row = observer(function Row({ call }: { call: Call }) {
  // Follows the state of the details element, so that data and answers are put into words only for
  // open rows.
  const [isOpen, setOpen] = useState(false);
  const { title, note, content } = summarize(call);
  return (
    <li>
      <details onToggle={(event) => setOpen(event.currentTarget.open)}>
        <summary data-failed={call.error !== undefined}>
          <b>{title}</b>
          <span>{call.error ?? note}</span>
          <time>{clock.format(call.at)}</time>
        </summary>
        {isOpen && (
          <dl>
            <dt>{`${call.channel} ${call.method}`}</dt>
            <dd>{inWords(content)}</dd>
            <dt>{call.took === undefined ? "No answer yet" : `Answer after ${call.took} ms`}</dt>
            {call.took !== undefined && <dd>{call.error ?? inWords(call.answer)}</dd>}
          </dl>
        )}
      </details>
    </li>
  );
});
