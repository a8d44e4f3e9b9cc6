/*
 * A small console for the bridge to the app. The two input lines store a path and its parameters
 * in state, and the button sends whatever is stored at that moment. An answer and a failure are
 * turned into text by separate functions and shown in separate places. `call` is exported as well,
 * for other tools that address the bridge by path.
 */
import { type FormEvent, useState } from "react";
import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { NoHandlerError } from "#wire/port_link.ts";
import { DemoButton } from "../components/demo_button.tsx";
import css from "./tools.module.css";

type Texts = Record<string, string>;

/** Any path: what the app answers is what is to be found out. */
export const call = hibridge.invoke.bind(hibridge) as (
  url: string,
  query?: Texts,
  signal?: AbortSignal,
) => Promise<HiBridgeResult>;

const EXAMPLE = `url不要用引号包裹，如
/pick/image/crop
query的key和value用英文双引号包裹，用英文逗号分割且末尾不要有逗号如
"maxCount":"1","needClip":"true"
输入成功后均回车保存到上方，然后点击按钮发送。`;

/**
 * The defaults stand in for undefined only. Without the one for `data`, JSON.stringify would give
 * undefined instead of "null".
 */
const show = ({ code, msg = "", data = null }: HiBridgeResult) =>
  `\ncode: ${code},\nmsg: ${msg},\ndata: ${JSON.stringify(data)}`;

/**
 * A missing handler does not arrive as an error of its own: it lies in the `data` of a
 * HiBridgeResult, so the outer type is checked first. Anything else that was thrown is shown as
 * plain text.
 */
function showFailure(error: unknown) {
  if (!(error instanceof HiBridgeResult)) return String(error);
  return error.data instanceof NoHandlerError ? "独立工程调不到hibridge" : show(error);
}

function readQuery(text: string): Texts {
  // The braces are added here, so `"maxCount":"1"` is read as `{"maxCount":"1"}` and an empty line
  // as `{}`. A trailing comma or a missing quote makes the parse throw, which `keepQuery` reports.
  const query = JSON.parse(`{${text}}`);
  // `"maxCount":1` is valid JSON, yet it is refused, because Texts promises strings only.
  if (Object.values(query).some((value) => typeof value !== "string")) throw new TypeError("value须用英文双引号包裹");
  return query;
}

/** Sends a path and its parameters over the bridge, and shows what comes back. */
export default function Hibridge() {
  const [url, setUrl] = useState("/book/lastTimeRead");
  // Undefined until a first line is accepted, and shown as "null"; an accepted empty line shows
  // `{}` instead.
  const [query, setQuery] = useState<Texts>();
  const [result, setResult] = useState("");
  const [error, setError] = useState("");
  const keepQuery = (text: string) => {
    try {
      setQuery(readQuery(text));
    } catch (error) {
      Toast.show(String(error)); // the one before stays
    }
  };
  const send = () =>
    void call(url, query).then(
      (answer) => setResult(show(answer)),
      (failure) => setError(showFailure(failure)),
    );
  return (
    <div className={css.tool}>
      <pre>{EXAMPLE}</pre>
      <p>url: {url}</p>
      <Line label="输入HibridgeURL" hint="输入Hibridge路径，路径不需要用引号包裹" onDone={setUrl} />
      <p>query: {query ? JSON.stringify(query) : "null"}</p>
      <Line label="输入Hibridge参数Query" hint="key和value均用英文双引号包裹，英文逗号分隔" onDone={keepQuery} />
      <DemoButton label="发送请求" onTap={send} />
      <pre>
        result:{"\n"} {result}
      </pre>
      <pre>
        onError:{"\n"} {error}
      </pre>
    </div>
  );
}

/** Hands over what is written with the keyboard's own key, and is empty again. */
function Line({ label, hint, onDone }: { label: string; hint: string; onDone: (text: string) => void }) {
  const submit = (event: FormEvent<HTMLFormElement>) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // Must be read before the reset below empties the field; "text" is the name of the input.
    onDone(String(new FormData(event.currentTarget).get("text")));
    event.currentTarget.reset();
  };
  return (
    <form onSubmit={submit}>
      <label>
        {label}
        <input name="text" placeholder={hint} enterKeyHint="done" autoCapitalize="off" autoComplete="off" />
      </label>
    </form>
  );
}
