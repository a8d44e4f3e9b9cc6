import { OFFLINE } from "./development.ts";

/** Cuts an answer down to the bytes that were asked for, as video players do: "bytes=0-249", "bytes=1000-". */
export async function partOf(response: Response | typeof OFFLINE, range = "") {
  const [, first = "", last = ""] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (response === OFFLINE || response.status !== 200 || !first) return response;
  const bytes = await response.arrayBuffer();
  const start = Number(first);
  const end = Math.min(last ? Number(last) : Number.POSITIVE_INFINITY, bytes.byteLength - 1);
  const headers = new Headers(response.headers);
  headers.set(
    "content-range",
    start > end ? `bytes */${bytes.byteLength}` : `bytes ${start}-${end}/${bytes.byteLength}`,
  );
  if (start > end) return new Response("", { status: 416, headers });
  return new Response(bytes.slice(start, end + 1), { status: 206, headers });
}
