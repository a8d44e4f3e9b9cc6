import { CookieJar as ReferenceJar } from "tough-cookie";
import { expect, test, vi } from "vitest";
import { CookieJar } from "./cookie_jar.ts";

/** The same numbers in every run. */
function chance(seed: number) {
  let state = seed;
  return <T>(items: readonly T[]): T => {
    state = (state * 48271) % 2147483647;
    return items[state % items.length]!;
  };
}

const hosts = ["velt.example", "api.velt.example", "v2.api.velt.example", "other.example", "notvelt.example"];
const paths = ["/", "/a", "/a/", "/a/b", "/ab", "/a/b/c"];
const attributes = [
  ["", "; Path=/", "; Path=/a", "; path=/a/b", "; Path=a", "; Path="],
  ["", "; Domain=velt.example", "; domain=.velt.example", "; Domain=api.velt.example", "; Domain="],
  ["", "; Secure", "; HttpOnly"],
  ["", "; Max-Age=0", "; Max-Age=60", "; Max-Age=x"],
  ["", "; Expires=Thu, 01 Jan 1970 00:00:00 GMT", "; Expires=Fri, 01 Jan 2100 00:00:00 GMT", "; Expires=soon"],
];

test("sends what the standard asks for", () => {
  const pick = chance(7);
  const address = () => `${pick(["https", "http"])}://${pick(hosts)}${pick(paths)}`;
  for (let round = 0; round < 300; round++) {
    const jar = new CookieJar();
    const reference = new ReferenceJar(undefined, { rejectPublicSuffixes: false });
    const steps: string[] = [];
    for (let step = 0; step < 12; step++) {
      const from = address();
      const header = `${pick(["a", "b", "c"])}=${pick(["1", "x=y", ' "q" ', ""])}${attributes.map(pick).join("")}`;
      steps.push(`${from} sets ${header}`);
      jar.set(header, from);
      reference.setCookieSync(header, from, { ignoreError: true });
      const to = address();
      expect(jar.get(to), `${steps.join("\n")}\nto ${to}`).toBe(reference.getCookieStringSync(to));
    }
  }
});

test("forgets a cookie when its time is over", () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const jar = new CookieJar();
  jar.set("a=1; Max-Age=60", "https://velt.example/");
  vi.advanceTimersByTime(59_000);
  expect(jar.get("https://velt.example/")).toBe("a=1");
  vi.advanceTimersByTime(1000);
  expect(jar.get("https://velt.example/")).toBe("");
  vi.useRealTimers();
});

test("refuses a header without a name and does not repeat what it holds", () => {
  expect(() => new CookieJar().set("secret", "https://velt.example/")).toThrow(/^(?!.*secret)/);
});
