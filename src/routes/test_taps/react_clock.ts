const real = globalThis.setImmediate;
globalThis.setImmediate = ((work: () => void) => setTimeout(work, 1)) as unknown as typeof setImmediate;
await import("react-dom/client"); // it keeps this function: what it draws, too, waits for the clock of the order
globalThis.setImmediate = real;
