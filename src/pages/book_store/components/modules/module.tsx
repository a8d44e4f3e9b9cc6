import type { ReactElement } from "react";
import type { Nav } from "../nav/nav.ts";
import { NavCol4 } from "../nav/nav_col4.tsx";
import { NavCol5 } from "../nav/nav_col5.tsx";
import { BannerSwiperModule } from "./banner_swiper_module.tsx";
import { BooksCol1Module, BooksCol4Module, BooksCol4OrRow1Module, BooksRow1Module } from "./books_module.tsx";
import { CustomModule } from "./custom_module.tsx";
import { NoticeSwiperModule } from "./notice_swiper_module.tsx";
import { randomList } from "./random_list.ts";
import { RolesModule } from "./roles_module.tsx";
import { TagsCol3Module, TagsCol5Module, TagsColorfulModule } from "./tags_modules.tsx";
import { TitleModule } from "./title_module.tsx";

interface NavOptions {
  items: readonly Nav[];
}

const builders = {
  banner_swiper: BannerSwiperModule.build,
  books_col1: BooksCol1Module.build,
  books_col4: BooksCol4Module.build,
  books_col4_or_row1: BooksCol4OrRow1Module.build,
  books_row1: BooksRow1Module.build,
  custom: CustomModule.build,
  nav_col4: (options: NavOptions) => <NavCol4 {...options} />,
  nav_col5: (options: NavOptions) => <NavCol5 {...options} />,
  notice_swiper: NoticeSwiperModule.build,
  roles: RolesModule.build,
  tags_col3: TagsCol3Module.build,
  tags_col5: TagsCol5Module.build,
  tags_colorful: TagsColorfulModule.build,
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
