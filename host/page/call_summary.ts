import type { Call } from "./call_log.ts";

export const kinds = ["Calls", "Pages", "Data", "Analytics", "Timing"] as const;

interface Summary {
  kind: (typeof kinds)[number];
  title: string;
  note?: string;
  /** What the call says, without its wrapping. */
  content?: unknown;
}

const CHANNELS: Record<string, Summary["kind"]> = {
  page_stack: "Pages",
  zq_navigator: "Pages",
  zq_data: "Data",
  network: "Data",
};

function ofTiming(content: any): Summary {
  const { pageName, showState, time, uri, costTime, code, buCode } = content;
  if (pageName !== undefined)
    return { kind: "Timing", title: `${time} ms`, note: `${pageName}${showState ? "" : " failed"}`, content };
  return { kind: "Timing", title: `${costTime} ms`, note: `${uri} ${code} ${buCode ?? ""}`, content };
}

function ofPath(url: string): Summary {
  const [path = "", query] = url.split(/\?(.*)/s);
  const content = Object.fromEntries(new URLSearchParams(query));
  if (path === "/monitor/report") return ofTiming(JSON.parse(content.content!));
  const [, own, name] = /^\/_(event|listen)\/(.*)/.exec(path) ?? [];
  if (own) return { kind: "Calls", title: name!, note: own === "event" ? "event" : "waits for this event", content };
  return { kind: "Calls", title: path, content };
}

/** What a call is about, in a few words. */
export function summarize({ channel, method, data }: Call): Summary {
  if (method === "bi.report")
    return { kind: "Analytics", title: data.event_id, note: data.pdid ?? data.did, content: data };
  if (channel === "com.kostra.hibridge") return ofPath(data.url);
  return { kind: CHANNELS[channel] ?? "Calls", title: method, note: data?.url, content: data };
}
