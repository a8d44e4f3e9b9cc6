/** A list in rows of so many. */
export const rowsOf = <T>(items: readonly T[], columns: number) =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    items.slice(row * columns, (row + 1) * columns),
  );
