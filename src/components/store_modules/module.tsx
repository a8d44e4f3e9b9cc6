import type { ReactElement } from "react";
import { BannerSwiperModule } from "./banner_swiper_module.tsx";
import { BooksCol4RecModule } from "./books_col4_rec_module.tsx";
import {
  BooksBuyableModule,
  BooksCol1Module,
  BooksCol2Module,
  BooksCol4Module,
  BooksCol4OrRow1Module,
  BooksRow1Module,
  BooksTop1Col2Module,
  BooksTop1Col4Module,
} from "./books_module.tsx";
import { CustomModule } from "./custom_module.tsx";
import { MoreLeftToRightBookItemModule } from "./more_left_to_right_book_item_module.tsx";
import type { Nav } from "./nav/nav.ts";
import { NavCol4 } from "./nav/nav_col4.tsx";
import { NavCol5 } from "./nav/nav_col5.tsx";
import { NoticeSwiperModule } from "./notice_swiper_module.tsx";
import { randomList } from "./random_list.ts";
import {
  RanksExpandedModule,
  RanksTabifyCol2Module,
  RanksTabifyCol4Module,
  RanksTabifySimpleModule,
} from "./ranks_modules.tsx";
import { RolesModule } from "./roles_module.tsx";
import { TagsCol3Module, TagsCol5Module, TagsColorfulModule } from "./tags_modules.tsx";
import { TitleModule } from "./title_module.tsx";

interface NavOptions {
  items: readonly Nav[];
}

const builders = {
  banner_swiper: BannerSwiperModule.build,
  books_buyable: BooksBuyableModule.build,
  books_col1: BooksCol1Module.build,
  books_col2: BooksCol2Module.build,
  books_col4: BooksCol4Module.build,
  books_col4_or_row1: BooksCol4OrRow1Module.build,
  books_col4_rec: BooksCol4RecModule.build,
  books_row1: BooksRow1Module.build,
  books_top1_col2: BooksTop1Col2Module.build,
  books_top1_col4: BooksTop1Col4Module.build,
  custom: CustomModule.build,
  more_ltr_book: MoreLeftToRightBookItemModule.build,
  nav_col4: (options: NavOptions) => <NavCol4 {...options} />,
  nav_col5: (options: NavOptions) => <NavCol5 {...options} />,
  notice_swiper: NoticeSwiperModule.build,
  ranks_expanded: RanksExpandedModule.build,
  ranks_tabify_col2: RanksTabifyCol2Module.build,
  ranks_tabify_col4: RanksTabifyCol4Module.build,
  ranks_tabify_simple: RanksTabifySimpleModule.build,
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
