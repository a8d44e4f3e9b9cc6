import type { ReactElement } from "react";
import { BooksCol1Module, BooksCol4Module, BooksCol4OrRow1Module, BooksRow1Module } from "./books_module.tsx";
import { CustomModule } from "./custom_module.tsx";
import { randomList } from "./random_list.ts";
import { TitleModule } from "./title_module.tsx";

const builders = {
  books_col1: BooksCol1Module.build,
  books_col4: BooksCol4Module.build,
  books_col4_or_row1: BooksCol4OrRow1Module.build,
  books_row1: BooksRow1Module.build,
  custom: CustomModule.build,
  title: TitleModule.build,
};

export type ModuleType = keyof typeof builders;

/** What a module is built from: mostly a section as the service sends it. */
export type ModuleOptions<Type extends ModuleType> = Parameters<(typeof builders)[Type]>[0];

/** The blocks that store pages consist of: headings, books in all arrangements, ranks, tags, banners. */
export const Module = {
  /** Builds a module while a page loads; a list of the page then shows it. Fails when a record is of the wrong kind. */
  build<Type extends ModuleType>(type: Type, options: ModuleOptions<Type>) {
    return (builders[type] as (options: ModuleOptions<Type>) => ReactElement)(options);
  },
  randomList,
};
