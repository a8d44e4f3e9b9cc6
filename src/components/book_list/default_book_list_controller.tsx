import type { ReactNode } from "react";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { BookList } from "./book_list.ts";

interface DefaultBookListControllerProps {
  bookList: BookList;
  /** What a page adds to the report, such as the place in its list. */
  data?: ReportableData;
  children: ReactNode;
}

/** Opens the book list when its item is tapped, and reports that the item was seen and tapped. */
export function DefaultBookListController({ bookList, data, children }: DefaultBookListControllerProps) {
  const context = usePageContext();
  const { bookListId } = bookList;
  const own = new ReportableData({ element: "booklist", elementType: "booklistid", elementId: bookListId });
  const open = () => void Application.router.navigateTo(context, `/booklist/${bookListId}`);
  return (
    <Reportable data={own.merge(data)} isVisibleReporter>
      {(node) => (
        <button type="button" style={{ width: "100%" }} onClick={node.onTap(open)}>
          {children}
        </button>
      )}
    </Reportable>
  );
}
