import { useEffect, useEffectEvent, useState } from "react";
import { hibridge } from "#core/channels/channels.ts";

const holders = new Set<() => void>();
let reader = {};

/** Stands for whoever reads now: another value after each log-in and log-out. */
export const presentReader = () => reader;

/**
 * Forgets what is a reader's own, in memory or on screen, as soon as somebody logs in or out: say it next to what holds
 * it. All of it is gone before anyone loads anew. What is stored under the reader's id waits for their return. Gives the
 * function that ends it.
 */
export function forgetWithReader(forget: () => void) {
  holders.add(forget);
  return () => void holders.delete(forget);
}

/** As `forgetWithReader`, for what a component shows. */
export function useForgetWithReader(forget: () => void) {
  const handle = useEffectEvent(forget);
  useEffect(() => forgetWithReader(() => handle()), []);
}

/** The `key` of what is all a reader's own: it begins anew with each log-in and log-out. */
export function useReaderKey() {
  const [key, setKey] = useState(0);
  useForgetWithReader(() => setKey(key + 1));
  return key;
}

/** What a reader has sent changes nothing for the next one: it fails when somebody logs in or out meanwhile. */
export async function unlessReaderLeaves<T>(request: Promise<T>) {
  const sender = reader;
  await Promise.allSettled([request]);
  if (sender !== reader) throw new Error("The reader who sent it has left.");
  return request;
}

/** Somebody has logged in or out. */
export function forgetReader() {
  reader = {};
  for (const forget of [...holders]) forget();
}

/** Follows the host. Started before any page, as listeners are told in their order. */
export function watchReader() {
  for (const event of ["login", "logout"] as const) hibridge.addListener(event, forgetReader);
}
