import type { AppChannels, ModuleChannels } from "#wire/contract.ts";
import { HELLO, HOST, type HostStart } from "#wire/host_start.ts";
import { PortLink } from "#wire/port_link.ts";

/** How long a host may take to answer the hello before the module goes on without one. */
const PATIENCE = 1500;
/** Marks a page whose host was late. Its next start waits longer. */
const LATE = "late host";
const MORE_PATIENCE = 10_000;

/** The one link to the native host. Calls wait for it; without a host they fail at once. */
export const hostLink = new PortLink<AppChannels, ModuleChannels>();
hostLink.onFailure = (asked, error) => console.warn(`velt: the app's call "${asked}" has failed: ${error}`);

const isText = (value: unknown) => typeof value === "string";
/** What the start itself goes by; the others are looked at where they are used. */
const START: Partial<Record<keyof HostStart, [wanted: string, isRight: (value: unknown) => boolean]>> = {
  platform: ['"ios" or "android"', (value) => value === "ios" || value === "android"],
  appVersion: ["a text", isText],
  pages: ["a list of texts", (value) => [value].flat().every(isText)],
  current: ["a text", isText],
};

/** Leaves out what can't be read, and names it. */
function readStart(start: HostStart | undefined) {
  if (!start) return;
  const read = { ...start };
  for (const [field, [wanted, isRight]] of Object.entries(START)) {
    const value = start[field as keyof HostStart] ?? undefined;
    if (value !== undefined ? isRight(value) : field !== "platform") continue;
    console.warn(`velt: the app's start: "${field}" must be ${wanted}`);
    delete read[field as keyof HostStart];
  }
  return read;
}

/** What the module has told and asked meanwhile went to nobody, so it starts afresh. */
function startAgain() {
  history.replaceState(LATE, "");
  location.reload();
}

/** Asks for the message port. Resolves with the host's first values, or with nothing when there is no host. */
export function findHost() {
  return new Promise<HostStart | undefined>((done) => {
    const goAlone = () => {
      console.warn("velt: no host has answered; a late one is still welcome");
      if (history.state === LATE) history.replaceState(null, "");
      hostLink.giveUp();
      done(undefined);
    };
    const patience = setTimeout(goAlone, history.state === LATE ? MORE_PATIENCE : PATIENCE);
    addEventListener("message", function listen({ data, origin, ports: [port] }) {
      if (data?.type !== HOST) return;
      // Foreign pages that we frame post to this window too.
      if (origin !== self.origin) return console.warn(`velt: a host at ${origin} was refused: it has another origin`);
      if (!port) return console.warn("velt: a host was refused: its message brought no port");
      removeEventListener("message", listen);
      if (hostLink.isAlone) return startAgain();
      clearTimeout(patience);
      hostLink.connect(port);
      done(readStart(data.start));
    });
    parent.postMessage({ type: HELLO }, "/"); // "/": to our own origin only
  });
}
