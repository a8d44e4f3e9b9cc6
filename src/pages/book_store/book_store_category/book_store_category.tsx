import { BookStoreTab } from "../book_store/book_store_tab.tsx";

interface BookStoreCategoryProps {
  name: "yqTab" | "caTab";
}

/** A tab for one kind of book: romance or pure love. */
export function BookStoreCategory({ name }: BookStoreCategoryProps) {
  return <BookStoreTab name={name}>{name}</BookStoreTab>;
}
