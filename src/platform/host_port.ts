import type { AppChannels, ModuleChannels } from "#wire/contract.ts";
import { HELLO, HOST, type HostStart } from "#wire/host_start.ts";
import { PortLink } from "#wire/port_link.ts";

/** How long a host may take to answer the hello before the module goes on without one. */
const PATIENCE = 1500;
/** Marks a page whose host was late. Its next start waits for it. */
const LATE = "late host";

/** The one link to the native host. Calls wait for it; without a host they fail at once. */
export const hostLink = new PortLink<AppChannels, ModuleChannels>();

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
      hostLink.giveUp();
      done(undefined);
    };
    const patience = history.state === LATE ? undefined : setTimeout(goAlone, PATIENCE);
    addEventListener("message", function listen({ data, origin, ports: [port] }) {
      // Foreign pages that we frame post to this window too.
      if (origin !== self.origin || data?.type !== HOST || !port) return;
      removeEventListener("message", listen);
      if (hostLink.isAlone) return startAgain();
      clearTimeout(patience);
      hostLink.connect(port);
      done(data.start);
    });
    parent.postMessage({ type: HELLO }, "/"); // "/": to our own origin only
  });
}
