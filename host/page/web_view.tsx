import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { HELLO, HOST } from "../../wire/host_start.ts";
import type { Host } from "./host.ts";

/** The frame that the module runs in. It gets its port when it says hello, also after a reload. */
export const WebView = observer(function WebView({ host }: { host: Host }) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    const { contentWindow } = frame.current!;
    const gone = new AbortController();
    const listen = ({ data, source }: MessageEvent) => {
      if (source !== contentWindow || data?.type !== HELLO) return;
      const { port1, port2 } = new MessageChannel();
      host.connect(port1);
      contentWindow!.postMessage({ type: HOST, start: host.start }, "/", [port2]);
    };
    addEventListener("message", listen, { signal: gone.signal });
    frame.current!.src = "./module/index.html";
    return () => gone.abort();
  }, [host]);
  // A frame of another scheme than its page's lets nothing shine through.
  const colorScheme = host.settings.theme === "dark" ? "dark" : "light";
  return <iframe ref={frame} title="Module" style={{ colorScheme }} />;
});
