import { hostLink } from "#platform/host_port.ts";
import { PortLink } from "#wire/port_link.ts";

/** How messages travel one way: in milliseconds, and how often each arrives. */
export interface Travel {
  delay(): number;
  times(): number;
}

/** One way of a port. What is said keeps its order. */
function lateWay(travel: Travel) {
  let waiting: any[] = [];
  /** The newest call that has gone this way, and the newest whose answers are no longer heard. */
  const calls = { last: 0, dead: 0 };
  const way = {
    calls,
    onmessage: null as ((event: MessageEvent) => void) | null,
    postMessage(message: any, gifts: Transferable[]) {
      calls.last = message.call ?? calls.last;
      waiting.push(structuredClone(message, { transfer: gifts }));
      if (waiting.length === 1) setTimeout(arrive, travel.delay());
    },
  };
  function arrive() {
    const messages = waiting.filter(({ answer, busy }) => !((answer ?? busy) <= calls.dead));
    waiting = [];
    for (const data of messages)
      for (let times = travel.times(); times > 0; times--) way.onmessage?.({ data } as MessageEvent);
  }
  return way;
}

/** Connects the module with an app to which, and from which, messages travel like this. */
export function connectLateHost(toApp: Travel, toModule: Travel) {
  const app = new PortLink(3_600_000); // the module always answers, if late
  const [there, back] = [lateWay(toApp), lateWay(toModule)];
  const end = (out: typeof there, into: typeof there) => ({
    postMessage: out.postMessage as MessagePort["postMessage"],
    set onmessage(handle: (event: MessageEvent) => void) {
      into.onmessage = handle;
    },
  });
  app.connect(end(back, there));
  hostLink.connect(end(there, back));
  /** No call of the module's until now is answered: it is started anew. */
  const forgetCalls = () => {
    back.calls.dead = there.calls.last;
  };
  return { app, forgetCalls };
}
