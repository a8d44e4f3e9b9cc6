type Compare<T> = (a: T, b: T) => number;

export class MultipleSort {
  /** Sorts in place; each comparison decides what those before it leave equal. */
  static sortByMultipleCompare<T>(list: T[], compares: readonly Compare<T>[]) {
    list.sort((a, b) => {
      for (const compare of compares) {
        const order = compare(a, b);
        if (order) return order;
      }
      return 0;
    });
  }
}
