const FULL_WIDTH: Record<string, string> = { "[": "【", "]": "】", "|": "｜" };

/** A book that a text names, written as "[book=10086|某书]" and shown as "《某书》". */
export class NamedBook {
  readonly bookName: string;
  constructor(
    readonly bookId: string,
    bookName: string,
  ) {
    // The signs that a book is written with would cut its name.
    this.bookName = bookName.replace(/[[\]|]/g, (sign) => FULL_WIDTH[sign]!);
  }

  get title() {
    return `《${this.bookName}》`;
  }

  /** Reads "10086|某书"; nothing when it is no book. */
  static read(content: string) {
    const [bookId = "", bookName] = content.split("|");
    return /^\d+$/.test(bookId) && bookName ? new NamedBook(bookId, bookName) : undefined;
  }

  toString() {
    return `[book=${this.bookId}|${this.bookName}]`;
  }
}
