import type { ReactNode } from "react";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { BookList } from "./book_list.ts";
import css from "./book_list_item.module.css";

interface DefaultBookListControllerProps {
  bookList: BookList;
  /** What a page adds to the report, such as the place in its list. */
  data?: ReportableData;
  children: ReactNode;
}

/** Opens a book list when its item is tapped, and reports that the item was seen and tapped. */
export function DefaultBookListController({ bookList, data, children }: DefaultBookListControllerProps) {
  const { bookListId } = bookList;
  const own = new ReportableData({ element: "booklist", elementType: "booklistid", elementId: bookListId });
  return (
    <ReportableLink url={`/booklist/${bookListId}`} data={own.merge(data)} className={css.link}>
      {children}
    </ReportableLink>
  );
}
