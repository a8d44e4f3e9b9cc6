import { Dice } from "../dice.ts";
import { books } from "./books.ts";
import lines from "./roles.txt?raw";

export interface Role {
  id: bigint;
  name: string;
  sex: "male" | "female";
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
    sex: sex === "male" ? "male" : "female",
    bookId: books.find((book) => book.name === bookName)!.id,
    bookName,
    about,
    hasVoice: dice.roll() < 0.5,
    heat: dice.roll(),
  };
}

/** The characters that readers vote for, the most loved first. */
export const roles = lines
  .split("\n")
  .filter(Boolean)
  .map(role)
  .sort((a, b) => b.heat - a.heat);
