import { Dice } from "../dice.ts";
import { books } from "./books.ts";
import lines from "./roles.txt?raw";

export interface Role {
  id: bigint;
  name: string;
  /** "side": not one of the two whom the book is about. */
  sex: "male" | "female" | "side";
  /** Empty: nobody knows the book. */
  bookId: string;
  bookName: string;
  about: string;
  hasVoice: boolean;
  heat: number;
}

function role(line: string): Role {
  const [name = "", sex, bookName = "", about = ""] = line.split("|");
  const dice = new Dice(name);
  return {
    id: 800_000_000_000_000_001n + BigInt(dice.whole(0, 9_999_999_999)) * 2n,
    name,
    sex: sex as Role["sex"],
    bookId: bookName && books.find((book) => book.name === bookName)!.id,
    bookName,
    about,
    hasVoice: dice.roll() < 0.5,
    heat: dice.roll(),
  };
}

const byHeat = (roles: readonly Role[]) => [...roles].sort((a, b) => b.heat - a.heat);

const written = lines.split("\n").filter(Boolean).map(role);

/** The characters that readers vote for, the most loved first. */
export const roles = byHeat(written.filter(({ bookId }) => bookId));

const SURNAMES = [..."沈顾陆林苏谢江裴温许叶傅秦姜楚"];
const NAMES = "清和 知微 砚舟 云深 晚照 怀瑾 若水 长安 听雪 时雨 望舒 南星 景行 念安 既明".split(" ");

/** Books that nobody has written about have characters too, less loved ones; they fill the ranks. */
const others = books
  .filter(({ name }) => !written.some(({ bookName }) => bookName === name))
  .flatMap(({ name: bookName }) =>
    (["male", "female", "side"] as const).map((sex) => {
      const dice = new Dice(`${sex} of ${bookName}`);
      const found = role(`${dice.one(SURNAMES)}${dice.one(NAMES)}|${sex}|${bookName}`);
      return { ...found, id: found.id + BigInt(dice.whole(1, 99_999_999)) * 2n, heat: found.heat * dice.roll() ** 4 };
    }),
  )
  .slice(0, 240);

/** Everyone whom readers can support, the most loved first. */
export const allRoles = byHeat([...written, ...others]);
