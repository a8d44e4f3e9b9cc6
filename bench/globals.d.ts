// What the benchmark puts into the pages that it watches.
declare var run: (file: string, name: string, values: readonly unknown[]) => Promise<any>;
declare var endWatch: () => import("./frames.ts").Drawn;
declare var opening: Promise<import("./opening.ts").Opening>;

declare module "react-dom/profiling" {
  export { createRoot } from "react-dom/client";
}
