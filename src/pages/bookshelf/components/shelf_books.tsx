import { observer } from "mobx-react-lite";
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from "react";
import { Grid } from "#components/grid/grid.tsx";
import { LazyList } from "#components/scroller/scroller.tsx";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { BookItemModel } from "../services/models/book_item.ts";
import type { ShelfView } from "../shelf_view.ts";
import { BookItemCheckBox } from "./book_item_checkbox.tsx";
import { GoToBookSquareView } from "./go_to_book_square_view.tsx";
import css from "./shelf_books.module.css";

interface ShelfBooksProps {
  view: ShelfView;
}

/** The books as a list or as a wall of covers, and a place for the next one. */
export const ShelfBooks = observer(({ view }: ShelfBooksProps) =>
  view.isWallMode ? <Wall view={view} /> : <List view={view} />,
);

const ROW = 96;

const List = observer(({ view }: ShelfBooksProps) => {
  const draw = useCallback(
    (book: BookItemModel) => <BookItemCheckBox key={book.bookId} view={view} book={book} />,
    [view],
  );
  return (
    <>
      <LazyList items={view.books} itemSize={ROW}>
        {draw}
      </LazyList>
      {!view.isManageMode && <GoToBookSquareView isWallMode={false} />}
    </>
  );
});

const COVER = 104;
const GAP = 16;
const WALL_ROW = 204;

/** As many covers as stand side by side. */
function columnsIn(width: number) {
  const count = Math.floor((width - pixelsNow(GAP)) / pixelsNow(COVER + GAP));
  return Math.min(Math.max(count, 3), 9);
}

type Cell = BookItemModel | "next";

/** The wall's rows. The place for the next book comes right after the last one. */
export function rowsOf(books: readonly BookItemModel[], columns: number, hasNext: boolean) {
  const cells: Cell[] = hasNext ? [...books, "next"] : [...books];
  return Array.from({ length: Math.ceil(cells.length / columns) }, (_, row) =>
    cells.slice(row * columns, (row + 1) * columns),
  );
}

const Wall = observer(({ view }: ShelfBooksProps) => {
  const line = useRef<HTMLDivElement>(null);
  const [columns, setColumns] = useState(() => columnsIn(innerWidth));
  useLayoutEffect(() => {
    const measure = () => {
      const { clientWidth } = line.current!; // less than the screen's beside the camera of a phone on its side
      if (clientWidth) setColumns(columnsIn(clientWidth));
    };
    measure();
    const sizes = new ResizeObserver(measure);
    sizes.observe(line.current!);
    return () => sizes.disconnect();
  }, []);
  const { books, isManageMode } = view;
  const rows = useMemo(() => rowsOf(books, columns, !isManageMode), [books, columns, isManageMode]);
  const draw = useCallback(
    (cells: Cell[], row: number) => (
      <div key={row} className={css.row}>
        <Grid columns={columns} itemWidth={ppx(COVER)}>
          {cells.map((cell) =>
            cell === "next" ? (
              <GoToBookSquareView key={cell} isWallMode />
            ) : (
              <BookItemCheckBox key={cell.bookId} view={view} book={cell} />
            ),
          )}
        </Grid>
      </div>
    ),
    [view, columns],
  );
  return (
    <>
      <div ref={line} />
      <LazyList items={rows} itemSize={WALL_ROW}>
        {draw}
      </LazyList>
    </>
  );
});
