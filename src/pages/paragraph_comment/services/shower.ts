export interface Point {
  x: number;
  y: number;
}

/** What lets pictures of a mood fly: a tap that chooses it, a long press, and the two surprises for those who go on. */
export type Shower = "tap" | "longPress" | "firstSurprise" | "secondSurprise";

/** One flying picture. Sizes in pixels, times in seconds. */
export interface Particle {
  picture: string;
  size: number;
  from: Point;
  speed: Point;
  /** Downwards. */
  gravity: number;
  startAngle: number;
  /** So long it turns. Absent: as long as it lives. */
  turn?: number;
}

/** How long a particle lives. */
export const LIFE = 5;

type Random = () => number;

const small = () => 24;
const flight = { spread: 600, force: 0.8, gravity: -200, size: small };
const SHOWERS = {
  tap: { ...flight, count: () => 3 },
  longPress: { ...flight, count: () => 1 },
  firstSurprise: { ...flight, count: (random: Random) => 3 * Math.floor(random() * 3) },
  secondSurprise: {
    spread: 800,
    force: 0.4,
    gravity: 200,
    size: (random: Random) => 25 + random() * 40,
    count: () => 15,
  },
};

/** The particles of one shower, each on a way of its own: they set out upwards, and all but the last kind keep rising. */
export function shower(
  kind: Shower,
  from: Point,
  pictures: readonly string[],
  random: Random = Math.random,
): Particle[] {
  const { spread, force, gravity, size, count } = SHOWERS[kind];
  return Array.from({ length: count(random) }, () => ({
    picture: pictures[Math.floor(random() * pictures.length)]!,
    size: size(random),
    from,
    speed: { x: (random() - 0.5) * spread * force, y: -random() * spread * force },
    gravity,
    startAngle: random() * Math.PI,
  }));
}

/** Where a particle is after so many seconds, and how far it has turned; it ends upright. */
export const placeOf = ({ from, speed, gravity, startAngle, turn = LIFE }: Particle, age: number) => ({
  x: from.x + speed.x * age,
  y: from.y + speed.y * age + (gravity * age * age) / 2,
  angle: startAngle + (2 * Math.PI - startAngle) * Math.min(1, age / turn),
});
