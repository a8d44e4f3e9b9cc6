import { observer } from "mobx-react-lite";
import { useState } from "react";
import css from "./call_list.module.css";
import type { Call, CallLog } from "./call_log.ts";
import { kinds, summarize } from "./call_summary.ts";

const SHOWN = 200;
const clock = new Intl.DateTimeFormat("en-GB", { timeStyle: "medium" });

const inWords = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part instanceof ArrayBuffer ? `${part.byteLength} bytes` : part), 2) ?? "nothing";

/** What the module has asked of the app, newest first. */
export const CallList = observer(function CallList({ log }: { log: CallLog }) {
  const [kind, setKind] = useState<(typeof kinds)[number]>();
  const [word, setWord] = useState("");
  const calls = log.calls.filter(
    (call) =>
      call.isFromModule &&
      (!kind || summarize(call).kind === kind) &&
      (!word || inWords([call.channel, call.method, call.data]).toLowerCase().includes(word.toLowerCase())),
  );
  return (
    <section className={css.calls} aria-label="Asked by the module">
      <header>
        <h2>Asked by the module</h2>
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
        {[undefined, ...kinds].map((name) => (
          <button type="button" key={name ?? "All"} aria-pressed={kind === name} onClick={() => setKind(name)}>
            {name ?? "All"}
          </button>
        ))}
      </nav>
      <ol>
        {calls.slice(0, SHOWN).map((call) => (
          <Row key={call.id} call={call} />
        ))}
      </ol>
      {!calls.length && <p>Nothing yet.</p>}
    </section>
  );
});

const Row = observer(({ call }: { call: Call }) => {
  const [isOpen, setOpen] = useState(false);
  const { kind, title, note, content } = summarize(call);
  return (
    <li>
      <details onToggle={(event) => setOpen(event.currentTarget.open)}>
        <summary data-kind={kind} data-failed={call.error !== undefined}>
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
