/*
 * Throws pictures into one sky that all bursts share: a bean for each call, and 15 mixed pictures
 * besides when the count is exactly 50. `clearSky` empties it for every burst at once.
 */
import type { Particle, Point } from "#pages/paragraph_comment/services/shower.ts";
import { Sky } from "#pages/paragraph_comment/services/sky.ts";

const pictures = (names: readonly string[]) => names.map((name) => `resources/imgs/redbean_icon_${name}.png`);
const BEAN = pictures(["bean"]);
const ALL = pictures(["bean", "good", "greater", "love"]);

const sky = new Sky();

/**
 * Only `spread * force` matters for the speed: 600 * 1.5 = 900 gives x from -450 to 450 and y from
 * -900 to 0, where negative is upwards.
 */
function particle(from: Point, names: readonly string[], look: { size: number; spread: number; force: number }) {
  const { size, spread, force } = look;
  return {
    from,
    size,
    picture: names[Math.floor(Math.random() * names.length)]!,
    speed: { x: (Math.random() - 0.5) * spread * force, y: -Math.random() * spread * force },
    startAngle: Math.random() * Math.PI,
  };
}

/** A bean flies up from there; with the fiftieth in a row many more, and praise with them. */
export function burst(from: Point, count: number) {
  // Negative gravity keeps speeding the bean upwards, while the 15 others are pulled back down.
  const one: Particle = { ...particle(from, BEAN, { size: 32, spread: 600, force: 1.5 }), gravity: -200 };
  sky.add([one]);
  if (count !== 50) return;
  sky.add(
    Array.from({ length: 15 }, () => ({
      ...particle(from, ALL, { size: 48, spread: 800, force: 0.4 }),
      gravity: 200,
    })),
  );
}

export const clearSky = () => sky.clear();
