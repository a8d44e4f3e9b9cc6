import { Dice } from "../dice.ts";
import { backgroundNames, pendantNames } from "../drawing/decoration.ts";

/** The image cloud's name has to be in the address of a decoration's picture. */
export const CLOUD = "/pictures/img.velt.example";

/** Who may wear a decoration. */
export const EVERYONE = 1;
const MEMBERS = 3;
const YEAR_MEMBERS = 4;

const item = (kind: string, from: number) => (name: string, i: number) => ({
  id: String(from + i),
  name,
  imgUrl: `${CLOUD}/${kind}/${name}`,
  desc: name,
  type: i < 4 ? EVERYONE : i < 8 ? MEMBERS : YEAR_MEMBERS,
});
export const backgrounds = backgroundNames.map(item("bgc", 401));
export const pendants = pendantNames.map(item("frame", 101));

/** The background that a reader puts behind all comments, if any. */
export function favouriteBackground(name: string) {
  const dice = new Dice(`background ${name}`);
  return dice.roll() < 0.2 ? dice.one(backgrounds).id : undefined;
}
