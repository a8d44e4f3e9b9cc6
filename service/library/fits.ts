import type { Book } from "./books.ts";

/** A test that a book passes or not. */
export type Fits = (book: Book) => boolean;

export const both =
  (...tests: Fits[]): Fits =>
  (book) =>
    tests.every((fits) => fits(book));

/** Whether it stands on one of these shelves or has one of these tags. */
export const among =
  (...names: string[]): Fits =>
  ({ shelf, tags }) =>
    names.includes(shelf) || names.some((name) => tags.includes(name));

export const isPublished = among("classics", "literary");
/** Written for this store, as nearly everything on its pages is. */
export const isWebNovel: Fits = (book) => !isPublished(book);
export const isOldTimes = among("classics", "ancient_romance", "fairy", "history", "古风", "仙侠", "权谋");
export const isPureLove = among("pure_love");
export const isRomance = among("ancient_romance", "modern_romance", "fairy", "suspense");
/** The two halves of the store, which most operations tell apart by a `type`: "1" romance, "2" pure love. */
export const halfOf = (type: string | undefined) => (type === "2" ? isPureLove : isRomance);

export const isFinished: Fits = ({ finished }) => finished;
export const isSerial: Fits = ({ finished }) => !finished;
export const isFree: Fits = ({ free }) => free;
export const isMemberFree: Fits = ({ memberFree }) => memberFree;
export const isNew: Fits = ({ age }) => age < 120;
export const isOnSale: Fits = ({ offSale }) => !offSale;
