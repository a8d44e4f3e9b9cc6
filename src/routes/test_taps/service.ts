import type { Asked } from "#core/test_orders/world.ts";

type Operation = (call: { query: object; body: unknown; user: unknown }) => unknown;

const load = (files: Record<string, unknown>): any => Object.assign({}, ...Object.values(files));

/** The development service's own operations. */
const operations: Record<string, Operation> = load(
  import.meta.glob(["/service/features/*.ts", "!**/*.test.ts"], { eager: true, import: "default" }),
);
const { userOf, writeJson, membershipOf } = load(
  import.meta.glob(["/service/users.ts", "/service/json.ts", "/service/library/memberships.ts"], { eager: true }),
);

/** Its answer with the whole envelope. */
export async function askService(path: string, { reader, data, query = {}, method }: Asked) {
  const operation = operations[`${method} ${path}`];
  if (!operation) return new Response("", { status: 404 });
  const envelope = (content: object) => new Response(writeJson(content, ""));
  try {
    const answer = await operation({ query, body: data, user: userOf(reader) });
    return answer instanceof Response ? answer : envelope({ code: 0, data: answer ?? null });
  } catch (refusal: any) {
    if (!refusal.code) throw refusal;
    return envelope({ code: refusal.code, msg: refusal.message, isShowMsg: refusal.isShowMsg, data: null });
  }
}

/** What the app asks of the service itself, or tells it. */
export async function tellService(path: string, data?: object) {
  const answer = await askService(path, { reader: "", data, method: data ? "POST" : "GET" });
  return ((await answer.json()) as { data: unknown }).data;
}

/** What a reader has before an order begins. */
export const giveMembership = (reader: string, membership: object) =>
  void Object.assign(membershipOf(userOf(reader)), membership);
