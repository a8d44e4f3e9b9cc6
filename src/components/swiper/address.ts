import { by, text } from "#core/model/decode.ts";

/** A link of the service; one in the app's own scheme becomes the path of a page. */
export const address = by((found): string | undefined => text.read(found, {})?.replace("zqreader:/", ""));
