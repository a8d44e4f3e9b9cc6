/** A function that the host may have put into the page under this name. */
export const nativeFunction = (name: string) =>
  (globalThis as Record<string, any>)[name] as ((...texts: string[]) => void) | undefined;
