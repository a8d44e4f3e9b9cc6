import { firstContent } from "#core/http/monitor/monitor_page.tsx";
import { wait } from "#packages/kt_foundation/wait.ts";

/** Pages that never tell of their content hold up the rest no longer than this, in milliseconds. */
const PATIENCE = 3000;
/** The first content's pictures are still on their way. */
const PICTURES = 500;

/** Resolves when the reader has something to look at, and what comes later may load. */
export const firstPageShown = () => Promise.race([firstContent.then(() => wait(PICTURES)), wait(PATIENCE)]);
