import { vi } from "vitest";

process.env.NODE_ENV = "production"; // what readers get: React's checks would take most of an order's time
vi.mock("react/jsx-dev-runtime", async () => {
  const { Fragment, jsx } = await import("react/jsx-runtime");
  return { Fragment, jsxDEV: jsx };
});

const real = globalThis.setImmediate;
globalThis.setImmediate = ((work: () => void) => setTimeout(work, 1)) as unknown as typeof setImmediate;
await import("react-dom/client"); // it keeps this function: what it draws, too, waits for the clock of the order
globalThis.setImmediate = real;
