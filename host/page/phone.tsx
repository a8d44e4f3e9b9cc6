import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { HELLO, HOST } from "../../wire/host_start.ts";
import type { Host } from "./host.ts";
import { Native } from "./native.tsx";
import css from "./phone.module.css";

/** The phone's screen: the module in its web view, and the app's own screens over it. */
export const Phone = observer(function Phone({ host }: { host: Host }) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    const heard = new AbortController();
    const listen = ({ data, source }: MessageEvent) => {
      if (source !== frame.current!.contentWindow || data?.type !== HELLO) return;
      const { port1, port2 } = new MessageChannel();
      host.connect(port1);
      frame.current!.contentWindow!.postMessage({ type: HOST, start: host.start }, "/", [port2]);
    };
    addEventListener("message", listen, { signal: heard.signal });
    frame.current!.src = "./module/index.html";
    return () => heard.abort();
  }, [host]);
  return (
    <div className={css.screen}>
      <iframe ref={frame} title="Module" />
      {host.front.isNative && <Native key={host.front.address} host={host} url={host.front.url} />}
    </div>
  );
});
