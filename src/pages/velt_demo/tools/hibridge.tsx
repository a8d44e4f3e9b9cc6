import { useState } from "react";
import { hibridge } from "#core/channels/channels.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { NoHandlerError } from "#wire/port_link.ts";
import { Try } from "../components/try.tsx";
import css from "./tools.module.css";

/** Any path: what the app answers is what is to be found out. */
export const call = hibridge.invoke.bind(hibridge) as (
  url: string,
  query?: Record<string, string>,
) => Promise<HiBridgeResult>;

const show = ({ code, msg, data }: HiBridgeResult) => `code: ${code},\nmsg: ${msg},\ndata: ${JSON.stringify(data)}`;

/** Sends a path and its parameters over the bridge, and shows what comes back. */
export default function Hibridge() {
  const [url, setUrl] = useState("/book/lastTimeRead");
  const [query, setQuery] = useState("");
  const [answer, setAnswer] = useState("");
  const send = async () => {
    try {
      setAnswer(show(await call(url, query ? JSON.parse(`{${query}}`) : undefined)));
    } catch (error) {
      const hasNoHost = error instanceof HiBridgeResult && error.data instanceof NoHandlerError;
      if (hasNoHost) return setAnswer("独立工程调不到hibridge");
      setAnswer(`onError:\n${error instanceof HiBridgeResult ? show(error) : error}`);
    }
  };
  return (
    <div className={css.tool}>
      <label>
        url，如 /pick/image/crop
        <input value={url} onChange={({ target }) => setUrl(target.value)} />
      </label>
      <label>
        query，如 "maxCount":"1","needClip":"true"
        <input value={query} onChange={({ target }) => setQuery(target.value)} />
      </label>
      <Try text="发送请求" onTap={() => void send()} />
      <pre>{answer}</pre>
    </div>
  );
}
