import { type Feature, loggedIn } from "../feature.ts";
import { card, choose } from "../library/lists.ts";
import { perUser, type User } from "../users.ts";

/** The books of whose updates a reader wants to hear. */
const reminders = perUser(({ id }: User) => new Set(choose(`reminders ${id}`, 7).map((book) => book.id)));

const withChapter = (book: ReturnType<typeof choose>[number]) => ({
  ...card(book),
  lastChapter: `第${Math.ceil(book.words / 3000)}章 ${book.tags[0]}`,
});

/** What settings ask the service: updates of books, and of the app. */
export default {
  "GET /api/v1/updateNotice/list": ({ user }) => {
    const books = choose(`reminders ${loggedIn(user).id}`, 7).filter(({ id }) => reminders(user).has(id));
    return { total: books.length, pageIndex: 1, isLast: 1, items: books.map(withChapter) };
  },
  "POST /api/v1/updateNotice/del": ({ body, user }) => {
    for (const id of body.bookId) reminders(loggedIn(user)).delete(id);
  },
  "GET /api/v1/client/getAndroidUpdate": () => ({
    versionCode: "820",
    versionName: "8.20.0",
    apk: "https://www.velt.example/velt-8.20.0.apk",
    description: "阅读更流畅，书架更好用。",
    forceUpdate: 0,
  }),
} satisfies Feature;
