/** One of the entrances near the top of the store. */
export interface Nav {
  title?: string;
  /** The picture of an entrance with an icon: one of our own or an address. */
  icon?: string;
  url?: string;
  /** The book whose cover stands for the entrance. */
  bookId?: string;
  /** The main colour of that cover, if it is known. */
  bookColor?: string;
  /** Leads to something for members. */
  isVip?: boolean;
}
