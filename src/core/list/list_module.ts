import type { ReactElement } from "react";

/** A part of a list that knows its own rows. */
interface ListModule {
  readonly itemCount: number;
  itemBuilder(index: number): ReactElement;
}

/** Makes one list of several parts. */
export const ListModules = {
  itemCount: (modules: readonly ListModule[]) => modules.reduce((count, module) => count + module.itemCount, 0),

  /** The row at a place of the whole list; nothing past its end. */
  itemBuilder(modules: readonly ListModule[], index: number) {
    let start = 0;
    for (const module of modules) {
      if (index < start + module.itemCount) return module.itemBuilder(index - start);
      start += module.itemCount;
    }
  },

  itemsBuilder: (modules: readonly ListModule[]) =>
    modules.flatMap((module) => Array.from({ length: module.itemCount }, (_, index) => module.itemBuilder(index))),
};
