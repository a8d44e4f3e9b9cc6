/*
 * Answers three requests about an author: the profile, the works and the posts. Each one first
 * finds the author by `authorId` and refuses with 404 if there is none. Works are then found by
 * the author's name, through one function for both profile and list, so that the totals of the one
 * match the other; posts are found by the writer's id.
 */
import { Dice } from "../dice.ts";
import { type Feature, paged, Refusal } from "../feature.ts";
import { type Book, bookOf, books } from "../library/books.ts";
import { brief, card } from "../library/lists.ts";
import { authors } from "../library/people.ts";
import { posts } from "../library/posts.ts";
import { isFollowed } from "./follows.ts";
import { postPage } from "./posts.ts";

const MANY = 80;
const PROLIFIC = "鹿鸣";
/** Those who sort their works. */
const TIDY = "三更鼓";

function authorIn(id?: string) {
  const author = authors.find(({ authorId }) => authorId === id);
  if (!author) throw new Refusal(404, "作家不存在");
  return author;
}

/** Most have written a few, some one; one of them never stops. */
function worksOf(name: string): Book[] {
  const works = books.filter(({ author }) => author === name);
  if (name !== PROLIFIC) return works;
  // Fills the list up to MANY: with 6 real works, 74 more get the ids 2000000 to 2000073. With
  // MANY or more real works the length is not positive and nothing is added. Id and author come
  // after the spread, since they must replace those of the borrowed book.
  const more = Array.from({ length: MANY - works.length }, (_, i) => String(2_000_000 + i));
  return [...works, ...more.map((id) => ({ ...bookOf(id), id, author: name }))];
}

const work = (book: Book) => {
  const { bookId, bookName, desc, bookStatusStr, wordsCntStr, tag } = card(book);
  return {
    bookId,
    bookName,
    description: desc,
    bookStatStr: bookStatusStr,
    wordsCntStr,
    tags: tag,
    bookIconText: book.free ? "限免" : undefined,
  };
};

const ABOUT = [
  "",
  "写字的人。",
  "白天上班，晚上写故事。写过江湖，写过星海，也写过楼下那只总也喂不胖的猫。更新时间不定，但从不弃坑；如果哪天停更了，多半是停电，或者是在改第七遍结局。谢谢每一个陪我熬夜的人，灯会一直亮着。",
];

/**
 * Splits a short number into figure and unit for separate display: "12.3万" becomes "12.3" and "万",
 * while a text without that ending keeps an empty unit.
 */
const figure = (count: number) => {
  const text = brief(count);
  return { count: text.replace("万", ""), unit: text.endsWith("万") ? "万" : "" };
};

/** The pages of authors, with their works. */
export default {
  "GET /api/v1/author/getAuthorInfo": ({ query, user }) => {
    const author = authorIn(query.authorId);
    const { name, id, authorId } = author;
    const works = worksOf(name);
    // The dice belong to this author alone. The rolls below happen in the order of the fields, so
    // a new roll between them shifts the figures after it.
    const dice = new Dice(`author ${name}`);
    // The work with the smallest `quiet` counts as the newest. An author needs at least one work,
    // as the fields below read from it without a check.
    const newest = [...works].sort((a, b) => a.quiet - b.quiet)[0]!;
    return {
      isOwn: user.id && id === user.id ? 1 : 0,
      author: {
        authorId,
        userId: newest.shelf === "classics" ? "" : id,
        authorName: name,
        authorImg: `/pictures/avatar/${name}`,
        authorDesc: name === PROLIFIC ? ABOUT.at(-1) : dice.one(ABOUT),
        isCollect: isFollowed(user, author),
        words: figure(works.reduce((sum, { words }) => sum + words, 0)),
        days: { count: String(Math.max(...works.map(({ age }) => age))), unit: "天" },
        fans: figure(dice.whole(20, 900_000)),
        collectorUsers: figure(dice.whole(2, 90_000)),
        communityPostCount: posts.filter(({ writer, isAnonymous }) => writer.id === id && !isAnonymous).length,
        updateInfo: newest.finished
          ? undefined
          : {
              bookId: newest.id,
              bookName: newest.name,
              chapterId: "12",
              updateDesc: `《${newest.name}》更新至第十二章`,
              updateTime: card(newest).lastUpdateTimeStr,
            },
      },
    };
  },
  "GET /api/v2/author/getAuthorBookList": ({ query }) => {
    const { name } = authorIn(query.authorId);
    const works = worksOf(name);
    // All but one author get a flat list in pages; `hasBookcase` tells the app which of the two
    // shapes it receives.
    if (name !== TIDY) {
      const page = paged(works, query);
      return { hasBookcase: 0, allBookInfo: { ...page, items: page.items.map(work) } };
    }
    // Each work lands in exactly one case. The cases are sent whole, without paging, and an empty
    // one stays in the list with a count of 0.
    const cases = [
      { bookcaseName: "写完了的", bookItems: works.filter(({ finished }) => finished).map(work) },
      { bookcaseName: "还在写的", bookItems: works.filter(({ finished }) => !finished).map(work) },
    ];
    const items = cases.map((bookcase, i) => ({
      ...bookcase,
      bookcaseId: String(i + 1),
      bookCnt: bookcase.bookItems.length,
    }));
    return { hasBookcase: 1, bookcaseInfo: { total: items.length, isLast: 0, items } };
  },
  "GET /api/v1/author/getAuthorPostList": (call) => {
    // Leaves out anonymous posts, by the same test as `communityPostCount`, so the number in the
    // profile equals the length of this list.
    const { id } = authorIn(call.query.authorId);
    return postPage(
      call,
      posts.filter(({ writer, isAnonymous }) => writer.id === id && !isAnonymous),
    );
  },
} satisfies Feature;
