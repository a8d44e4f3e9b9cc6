/** Resolves after so many milliseconds. */
export const wait = (time: number) => new Promise<void>((done) => setTimeout(done, time));
