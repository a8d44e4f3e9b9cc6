/*
 * Turns the raw cards of a search answer into typed rows for the result list. Each card is first
 * read loosely, then its number decides which info model applies and whether it yields several
 * rows, one or none. The rows of all cards are finally joined in the order of the cards. Adding a
 * kind takes an info model, a member of the row union, and a branch or a table entry in the
 * reader.
 */
import { Book } from "#components/book_item/book.ts";
import { int, list, type ModelOf, map, model, rawList, readItems, text, yes } from "#core/model/decode.ts";

const some = text.or("");
/**
 * Covers a missing number; one of the wrong kind, such as "many", still fails the card.
 */
const count = int.or(0);

class TagInfo extends model({ tagId: some, tagName: some, tagDesc: some, total: count, totalStr: some }) {}
class AuthorInfo extends model({
  authorId: some,
  userId: text,
  authorName: some,
  avatar: some,
  summary: some,
  isCollect: yes,
  totalStr: some,
}) {}
class RoleInfo extends model({ roleId: some, roleName: some, summary: some }) {}
class ReasonInfo extends model({ reason: some }) {}
class RelatedInfo extends model({ recWords: list(text).or([]) }) {}
class BooklistInfo extends model({
  bookListId: some,
  bookListName: some,
  bookListDesc: some,
  bookCount: count,
  /** How many lists the keyword has found in all. */
  bookListCnt: count,
}) {}
class GiftCodeInfo extends model({
  commandType: int,
  commandWord: some,
  desc: some,
  bookName: some,
  bookCoverList: list(text).or([]),
  isMember: yes,
}) {}
class BannerInfo extends model({ title: some, imageUrl: text, linkUrl: text }) {}

/**
 * The type number is a literal in each use, so checking `cardType` also narrows `info`. `books`
 * may be empty for 12, 1001 and 1002.
 */
interface Card<Type, Info> {
  cardType: Type;
  info: Info;
  books: Book[];
}

/** One row of the results, by the number that the service gives its kind of card. */
export type SearchResultItem =
  | { cardType: 0 | 1; book: Book }
  | Card<3, TagInfo>
  | Card<4, AuthorInfo>
  | Card<5, RoleInfo>
  | Card<11, ReasonInfo>
  | Card<12, RelatedInfo>
  | Card<15, BooklistInfo>
  | Card<1001, GiftCodeInfo>
  | Card<1002, BannerInfo>;

/** The row of one kind. */
export type ResultOf<Type extends SearchResultItem["cardType"]> = Extract<SearchResultItem, { cardType: Type }>;

/** Kinds that are nothing without their books. */
const infos: Record<number, ModelOf<object>> = {
  3: TagInfo,
  4: AuthorInfo,
  5: RoleInfo,
  11: ReasonInfo,
  15: BooklistInfo,
};

/**
 * Info and items stay undecoded here, because the model for the info depends on `cardType`.
 */
const RawCard = model({ cardType: int, cardInfo: map, items: rawList });

/**
 * Gives a list so that one card can become many rows: type 0 with three readable books makes
 * three, type 1 with two makes one. A missing type becomes -1, which matches no kind. Types 0 and
 * 1 must be handled before the check for `cardInfo`, since they come without it.
 */
function readCard(json: unknown): SearchResultItem[] {
  const { cardType = -1, cardInfo, items = [] } = RawCard.fromJson(json);
  const books = Book.multipleDecode(items);
  for (const book of books) book.hasBookshelfState = true;
  if (cardType === 0) return books.map((book) => ({ cardType, book }));
  if (cardType === 1) return books.slice(0, 1).map((book) => ({ cardType, book }));
  if (!cardInfo) return [];
  if (cardType === 1001) return [{ cardType, info: GiftCodeInfo.fromJson(cardInfo), books }];
  if (cardType === 1002) return [{ cardType, info: BannerInfo.fromJson(cardInfo), books }];
  if (cardType === 12) {
    const info = RelatedInfo.fromJson(cardInfo);
    return info.recWords.length ? [{ cardType, info, books }] : [];
  }
  // A number not in the table gives undefined and so no row. The cast is needed because a lookup
  // by plain number loses the link between type and info.
  const Info = infos[cardType];
  return Info && books.length ? [{ cardType, info: Info.fromJson(cardInfo), books } as SearchResultItem] : [];
}

/** The rows of these cards. A kind that is not known has none. */
export const readCards = (cards: readonly unknown[]) => readItems(cards, readCard).flat();
