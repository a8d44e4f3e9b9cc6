/*
 * Turns a logged call into a kind, a title and a note with its content unwrapped, and renders
 * values as readable JSON. ofModule chooses the reader by channel first and by method second; what
 * comes over the bridge is split once more by its path into timing reports, events and plain
 * calls. summarize keeps that result for calls of the module and replaces only the kind for those
 * of the app.
 */
import { HTTP_CHANNEL } from "../../wire/http.ts";
import type { Call } from "./call_log.ts";

export const kinds = ["Calls", "Pages", "Requests", "Data", "Analytics", "Timing", "From the app"] as const;
export type Kind = (typeof kinds)[number];

interface Summary {
  kind: Kind;
  title: string;
  note?: string;
  /** What the call says, without its wrapping. */
  content?: unknown;
}

const CHANNELS: Record<string, Kind> = { page_stack: "Pages", zq_navigator: "Pages", zq_data: "Data" };

function ofVideo({ cost, stutter, ...content }: any): Summary {
  // A cost of 320 gives "320 ms" and "started"; without a cost the title shows stutter instead.
  const note = `video ${content.videoId} ${cost === undefined ? "had to wait" : "started"}`;
  return { kind: "Timing", title: `${cost ?? stutter} ms`, note, content };
}

function ofTiming(content: any): Summary {
  const { pageName, showState, time, uri, costTime } = content;
  if (content.videoId) return ofVideo(content);
  const isPage = time !== undefined;
  // A report without time is named by its uri, which must be absolute, since new URL has no base
  // here and throws otherwise.
  const note = isPage ? `${pageName} ${showState ? "shown" : "failed"}` : new URL(uri).pathname;
  return { kind: "Timing", title: `${isPage ? time : costTime} ms`, note, content };
}

function ofPath(url: string): Summary {
  // The capturing group cuts at the first question mark only: "/a?b=1?c" gives "/a" and "b=1?c".
  // Without a query the second part is undefined and content becomes an empty object.
  const [path = "", query] = url.split(/\?(.*)/s);
  const content = Object.fromEntries(new URLSearchParams(query));
  if (path === "/monitor/report") return ofTiming(JSON.parse(content.content!));
  // "/_event/login" gives "event" and "login"; any other path leaves both names undefined and
  // falls through to the plain call.
  const [, own, name] = /^\/_(event|listen)\/(.*)/.exec(path) ?? [];
  if (own) return { kind: "Calls", title: name!, note: own === "event" ? "event" : "waits for this event", content };
  return { kind: "Calls", title: path, content };
}

function ofRequest({ data, answer }: Call): Summary {
  const { pathname, search } = new URL(data.url);
  const status = (answer as { status?: number } | undefined)?.status ?? "";
  return { kind: "Requests", title: `${data.method} ${status}`, note: pathname + search, content: data };
}

/** What a call is about, in a few words. */
export const summarize = (call: Call): Summary =>
  call.isFromModule ? ofModule(call) : { ...ofModule(call), kind: "From the app" };

function ofModule(call: Call): Summary {
  const { channel, method, data } = call;
  if (channel === HTTP_CHANNEL) return ofRequest(call);
  if (channel === "com.kostra.hibridge") return ofPath(data.url);
  if (method === "bi.report")
    return { kind: "Analytics", title: data.event_id, note: data.pdid ?? data.did, content: data };
  // An empty method falls back to the channel as title, and a channel outside the table counts as
  // "Calls".
  return {
    kind: CHANNELS[channel] ?? "Calls",
    title: method || channel,
    note: data?.url ?? data?.exception,
    content: data,
  };
}

function readBytes(bytes: ArrayBuffer) {
  try {
    // Parsing throws for a body that is not JSON, an empty one included, which then reads "0
    // bytes".
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return `${bytes.byteLength} bytes`;
  }
}

/** A value as indented JSON, with bodies that hold JSON opened. */
export const inWords = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part instanceof ArrayBuffer ? readBytes(part) : part), 2) ?? "nothing";
