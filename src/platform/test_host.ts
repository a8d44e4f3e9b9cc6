import { PortLink } from "#wire/port_link.ts";
import { hostLink } from "./host_port.ts";

/** For tests: the host's end of the module's link, over a real message port. */
export function connectTestHost() {
  const host = new PortLink();
  const { port1, port2 } = new MessageChannel();
  hostLink.connect(port1);
  host.connect(port2);
  return host;
}
