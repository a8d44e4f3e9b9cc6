/*
 * Starts the module's services without its screens, and then lets the bench call a function of
 * this folder by the names of its file and export.
 */
import "#core/theme/base.css";
import { ZqTheme } from "#core/theme/theme.ts";
import { provideUnits } from "#packages/kt_ui/pixels.ts";
import { findHost } from "#platform/host_port.ts";
import { startServices } from "#routes/start_services.tsx";

/**
 * Each entry is a function that imports its file, so a measure loads only the code it asks for.
 */
const files = import.meta.glob<Record<string, (...values: any[]) => any>>(["./*.ts", "./*.tsx", "!./main.ts"]);

// Parts of the module run here by themselves, started as in src/main.tsx.
const host = await findHost();
provideUnits();
void ZqTheme.start(host?.theme);
await startServices();
// Set after the services have started, so that nothing can run before them.
self.run = async (file, name, values) => {
  const functions = await (files[`./${file}.ts`] ?? files[`./${file}.tsx`])!();
  return functions[name]!(...values);
};
