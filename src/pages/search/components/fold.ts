interface Flow {
  /** How wide each item is. */
  widths: readonly number[];
  /** What stands at the end of the last line once not all items fit; 0: nothing. */
  tail: number;
  gap: number;
  /** How wide a line is. */
  room: number;
  lines: number;
}

/** How many items fit into these lines, together with the tail; `last` is the width left for the last of them if it must be cut. */
export function fold({ widths, tail, gap, room, lines }: Flow): { count: number; last?: number } {
  let [line, start, first] = [1, 0, 0]; // `start` is where the next item begins, `first` the first item of the line
  const starts: number[] = [];
  let index = 0;
  for (; index < widths.length; index++) {
    if (start > 0 && start + widths[index]! > room) {
      if (line === lines) break;
      [line, start, first] = [line + 1, 0, index];
    }
    starts.push(start);
    start += widths[index]! + gap;
  }
  if (index === widths.length || !tail) return { count: index };
  const end = room - tail - gap;
  while (index > first && starts[index - 1]! + widths[index - 1]! > end) {
    // What is too wide to stand beside the tail at all is cut if enough of it stays; anything else goes to the hidden lines.
    const left = end - starts[index - 1]!;
    if (widths[index - 1]! > end && left > end / 2) return { count: index, last: left };
    index--;
  }
  return { count: index };
}
