import { vi } from "vitest";

// Runs before each file: its worker keeps the browser, but not the service with all that other journeys have done there.
vi.resetModules();
