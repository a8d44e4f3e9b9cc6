import { setTimeout as wait } from "node:timers/promises";
import { Refusal } from "./feature.ts";

const KINDS = ["status", "code", "slow", "garbage", "offline", "lost"] as const;

/** Instead of an answer: the connection breaks off. */
export const OFFLINE = Symbol("offline");
/** The service does what it is asked, but nobody hears of it. */
export const LOST = Symbol("lost");

interface Served {
  method: string;
  url: string;
  status: number;
  /** Milliseconds until the answer was sent. */
  time: number;
  at: string;
  headers: unknown;
  cookies: Record<string, string>;
}

const served: Served[] = [];
const failures = new Map<string, (typeof KINDS)[number]>();

export function remember(request: Served) {
  served.push(request);
  if (served.length > 200) served.shift();
}

/** Fails as it was told for addresses that start like this one: a bad answer, none, or a late one. */
export async function failure(address: string): Promise<Response | typeof OFFLINE | typeof LOST | undefined> {
  const kind = failures.get([...failures.keys()].findLast((start) => address.startsWith(start)) ?? "");
  if (kind === "offline") return OFFLINE;
  if (kind === "lost") return LOST;
  if (kind === "code") throw new Refusal(1001, "服务开小差了，请稍后再试", false);
  if (kind === "status") return Response.json({ status: 500, error: "Internal Server Error" }, { status: 500 });
  if (kind === "garbage") return new Response("<html><body>502 Bad Gateway</body></html>");
  if (kind === "slow") await wait(3000);
}

/** What developers and browser tests ask of the service besides its API. */
export const development: Record<string, (body: any) => unknown> = {
  "GET /dev/requests": () => served,
  /** `{ path, kind }`: from now on every request whose address starts with `path` fails in this way. */
  "POST /dev/failure": ({ path, kind }) => {
    if (typeof path !== "string" || !KINDS.includes(kind)) throw new Refusal(400, `path and one of ${KINDS}`);
    failures.set(path, kind);
  },
  "DELETE /dev/failure": () => failures.clear(),
};
