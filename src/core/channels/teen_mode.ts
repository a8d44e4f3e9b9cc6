import { model, raw } from "#core/model/decode.ts";
import { hibridge } from "./channels.ts";

const PATH = "/teenmode/status";

class TeenMode extends model({ status: raw.required }) {}

/** Whether the app is in teen mode. Fails where it does not say so. */
export async function isInTeenMode() {
  const { status } = await hibridge.ask(PATH, TeenMode);
  if (typeof status !== "number") console.warn(`velt: ${PATH}: .status must be a number: it counts as off`);
  return status === 1;
}
