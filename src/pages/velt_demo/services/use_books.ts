import { useEffect, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";

const COUNT = 100;

const sample = (_: unknown, i: number) =>
  Book.fromJson({
    bookId: "14168781603971904", // its cover comes by this
    bookName: "灯火归人",
    authorName: "在江南听了一夜雨的人",
    desc: "她提着一盏灯笼走进长巷，才发现整座城都在等一个人。有人劝她回头，她只问那一年的雪下了多久，又是谁扫的门前。",
    recommend: "她提着一盏灯笼走进长巷，才发现整座城都在等一个人。",
    bookStatusStr: "连载",
    wordsCntStr: "125万",
    lastUpdateTimeStr: "30分钟前",
    tags: ["豪门", "现言", "甜文", "纯爱"],
    normalPrice: 25,
    disPrice: 9.9,
    rankNum: i + 1,
  });

/** A hundred books; none until they have come. Only the development service has such a list: elsewhere they are samples. */
export function useBooks() {
  const [books, setBooks] = useState<Book[]>([]);
  useEffect(() => {
    api.books().then(
      ({ data }) => setBooks(data),
      (error) => {
        ZqLogger.debug(`the service has no books to show: ${error}`);
        setBooks(Array.from({ length: COUNT }, sample));
      },
    );
  }, []);
  return books;
}
