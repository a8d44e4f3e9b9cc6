/** A time-out: what a promise brings within so many milliseconds, or nothing when it takes longer. */
export async function within<T>(time: number, promise: Promise<T>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((done) => {
    timer = setTimeout(() => done(undefined), time);
  });
  try {
    return await Promise.race([promise, end]);
  } finally {
    clearTimeout(timer);
  }
}
