import { findHost } from "#platform/host_port.ts";
import { fillBoxes, openBoxes } from "./boxes.ts";
import { measureRequests } from "./requests.ts";

await findHost();
/** What the benchmark calls from outside. */
export const measures = { measureRequests, fillBoxes, openBoxes };
Object.assign(window, measures);
