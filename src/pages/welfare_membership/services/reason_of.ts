import { CallError } from "#wire/port_link.ts";

/** Why the app has refused something, for the reader. */
export const reasonOf = (error: unknown) => (error instanceof CallError && error.message) || "网络异常";
