// What the benchmark puts into the pages that it watches, and the development host into its own.
declare var host: import("../host/page/host.ts").Host;
declare var run: (file: string, name: string, values: readonly unknown[]) => Promise<any>;
declare var endWatch: () => import("./frames.ts").Drawn;
declare var endSwipe: () => number;
declare var opening: Promise<import("./opening.ts").Opening>;
declare var countCovers: () => number;
declare var swiped: Promise<import("./swiping.ts").Swiped>;

declare module "react-dom/profiling" {
  export { createRoot } from "react-dom/client";
}

interface Window {
  /** Called by the frame in the host. */
  tellShown(time: number): void;
}
