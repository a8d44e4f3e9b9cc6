/** Enough of the reader's key to tell it from another one. */
export const hideKey = (key: string) => `${key.slice(0, 3)}…`;
