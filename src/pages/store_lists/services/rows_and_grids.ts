const GRID = 4;
const PATTERN = 8;

/** Books that stand alone, then four in a grid, and so on: of every eight the last four, as far as there are so many. */
export function inRowsAndGrids<T>(books: readonly T[]) {
  const blocks: T[][] = [];
  for (let start = 0; start < books.length; start += PATTERN) {
    const part = books.slice(start, start + PATTERN);
    const grid = part.length < GRID ? [] : part.splice(-GRID);
    blocks.push(...part.map((book) => [book]));
    if (grid.length) blocks.push(grid);
  }
  return blocks;
}
