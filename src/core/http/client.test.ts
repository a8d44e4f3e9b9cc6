import { expect, test } from "vitest";
import { type Adapter, HttpClient, HttpError, type Step } from "./client.ts";

const network: Adapter = async (request) => ({ request, status: 200, headers: {}, data: "answer" });

type Doing = (step: Step, ran: string[]) => void;

/** Runs a request through three steps, the middle one doing something of its own, and tells what ran. */
async function run(change: Doing, adapter = network) {
  const ran: string[] = [];
  const note = (name: string): Step => ({
    request: () => void ran.push(`${name} request`),
    answer: () => void ran.push(`${name} answer`),
    error: () => void ran.push(`${name} error`),
  });
  const middle = note("b");
  change(middle, ran);
  const client = new HttpClient(
    (request) => {
      ran.push("sent");
      return adapter(request);
    },
    [note("a"), middle, note("c")],
  );
  const end = await client.send({ path: "/x" }).then(
    ({ data }) => data,
    (error: HttpError) => String(error.cause),
  );
  return [...ran, end].join(", ");
}

const fail = () => {
  throw "lost";
};

test.each<[string, Doing, Adapter | undefined, string]>([
  ["passes", () => {}, network, "a request, b request, c request, sent, a answer, b answer, c answer, answer"],
  [
    "a request step rejects",
    (step) => (step.request = (request) => new HttpError(request, "no")),
    network,
    "a request, no",
  ],
  [
    "a request step resolves",
    (step) => (step.request = async (request) => ({ request, headers: {}, data: "early" })),
    network,
    "a request, early",
  ],
  ["a request step throws", (step) => (step.request = fail), network, "a request, a error, b error, c error, lost"],
  [
    "the network fails",
    () => {},
    async () => fail(),
    "a request, b request, c request, sent, a error, b error, c error, lost",
  ],
  [
    "an answer step rejects",
    (step) => (step.answer = ({ request }) => new HttpError(request, "no")),
    network,
    "a request, b request, c request, sent, a answer, no",
  ],
  [
    "an answer step throws",
    (step) => (step.answer = fail),
    network,
    "a request, b request, c request, sent, a answer, a error, b error, c error, lost",
  ],
])("%s", async (_, change, adapter, order) => {
  expect(await run(change, adapter)).toBe(order);
});

test("a request ends when it is cancelled or its limits are over, wherever it hangs", async () => {
  const hang = () => new Promise<never>(() => {});
  const hasEnded: boolean[] = [];
  const lost: Adapter = ({ signal }) => {
    signal?.addEventListener("abort", () => hasEnded.push(true));
    return hang();
  };
  for (const client of [new HttpClient(lost), new HttpClient(network, [{ request: hang }])]) {
    const caller = new AbortController();
    const cancelled = client.send({ path: "/x", signal: caller.signal });
    const late = client.send({ path: "/x", timeouts: { connect: 1, send: 2, receive: 3 } });
    await Promise.resolve(); // the request is on its way
    caller.abort("left");
    await expect(cancelled).rejects.toMatchObject({ name: "HttpError", cause: "left" });
    await expect(late).rejects.toMatchObject({ cause: { name: "TimeoutError" } });
    await expect(client.send({ path: "/x", signal: caller.signal })).rejects.toMatchObject({ cause: "left" });
  }
  expect(hasEnded).toEqual([true, true]);
});
