/** What a promise brings, unless the signal aborts first: then it fails with the signal's reason. */
export function until<T>(signal: AbortSignal, promise: Promise<T>) {
  return new Promise<T>((done, fail) => {
    const stop = () => fail(signal.reason);
    if (signal.aborted) stop();
    signal.addEventListener("abort", stop);
    promise.then(done, fail).finally(() => signal.removeEventListener("abort", stop));
  });
}
