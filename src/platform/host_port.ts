import { HELLO, HOST, type HostStart } from "#wire/host_start.ts";
import { PortLink } from "#wire/port_link.ts";

/** How long a host may take to answer the hello before the module goes on without one. */
const PATIENCE = 1500;

/** The one link to the native host. Calls wait for it; without a host they fail at once. */
export const hostLink = new PortLink();

/** Asks for the message port. Resolves with the host's first values, or with nothing when there is no host. */
export function findHost() {
  return new Promise<HostStart | undefined>((done) => {
    const found = new AbortController();
    const listen = ({ data, origin, ports: [port] }: MessageEvent) => {
      // Foreign pages that we frame post to this window too.
      if (origin !== self.origin || data?.type !== HOST || !port) return;
      found.abort();
      hostLink.connect(port);
      done(data.start);
    };
    addEventListener("message", listen, { signal: found.signal });
    setTimeout(() => {
      if (found.signal.aborted) return;
      console.warn("velt: no host has answered; a late one is still welcome");
      hostLink.giveUp();
      done(undefined);
    }, PATIENCE);
    parent.postMessage({ type: HELLO }, "/"); // "/": to our own origin only
  });
}
