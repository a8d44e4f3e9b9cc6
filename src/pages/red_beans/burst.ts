import { asset } from "#core/asset.ts";
import type { Particle, Point } from "#pages/paragraph_comment/services/shower.ts";
import { Sky } from "#pages/paragraph_comment/services/sky.ts";

const pictureOf = (name: string) => `resources/imgs/redbean_icon_${name}.png`;
const BEAN = [{ picture: pictureOf("bean"), size: 32 }];
/** Each with the side of the square that it fits into. */
const ALL = Object.entries({ bean: 48, good: 63, greater: 34, love: 48 }).map(([name, size]) => ({
  picture: pictureOf(name),
  size,
}));

const sky = new Sky();
/** Apart from the beans: beside those of a long hold only a part of the praise would find room. */
const praise = new Sky();

interface Flight {
  spread: number;
  force: number;
  gravity: number;
}

const particle = (from: Point, pictures: typeof BEAN, { spread, force, gravity }: Flight): Particle => ({
  ...pictures[Math.floor(Math.random() * pictures.length)]!,
  from,
  speed: { x: (Math.random() - 0.5) * spread * force, y: -Math.random() * spread * force },
  gravity,
  startAngle: Math.random() * Math.PI,
  turn: 0.5,
});

/** A bean flies up from there; with the fiftieth in a row many more rain from above, and praise with them. */
export function burst(from: Point, count: number) {
  sky.add([particle(from, BEAN, { spread: 600, force: 1.5, gravity: -200 })]);
  if (count !== 50) return;
  const above = { x: innerWidth / 2, y: 190 };
  praise.add(Array.from({ length: 15 }, () => particle(above, ALL, { spread: 800, force: 0.4, gravity: 200 })));
}

/** For as long as beans can be given. Gives the function that ends that. */
export function openSky() {
  for (const { picture } of ALL) new Image().src = asset(picture); // loaded ahead of their flight
  return () => {
    sky.clear();
    praise.clear();
  };
}
