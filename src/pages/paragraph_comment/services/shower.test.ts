/*
 * Checks the sums of shower and placeOf with a fixed random source, so that each expected number
 * can be worked out by hand.
 */
import { expect, test } from "vitest";
import { LIFE, placeOf, shower } from "./shower.ts";

test("pictures rise from a tap ever faster, and fall from the second surprise", () => {
  const rising = shower("tap", { x: 10, y: 20 }, ["a"], () => 0.5);
  expect(rising).toHaveLength(3);
  expect(rising[0]).toMatchObject({ size: 24, speed: { x: 0, y: -240 } });
  expect(placeOf(rising[0]!, 1)).toMatchObject({ x: 10, y: 20 - 240 - 100 });
  expect(placeOf(rising[0]!, LIFE).angle).toBeCloseTo(2 * Math.PI);

  // At 0.5 the size is 25 + 20 and the picture index floor(1.5) = 1. After 4 seconds gravity adds
  // 200 * 16 / 2 = 1600.
  const falling = shower("secondSurprise", { x: 0, y: 0 }, ["a", "b", "c"], () => 0.5);
  expect(falling).toHaveLength(15);
  expect(falling[0]).toMatchObject({ picture: "b", size: 45, speed: { y: -160 } });
  expect(placeOf(falling[0]!, 4).y).toBe(-640 + 1600);
});

test("a first surprise may have nothing in it", () => {
  expect([0, 0.4, 0.9].map((chance) => shower("firstSurprise", { x: 0, y: 0 }, ["a"], () => chance).length)).toEqual([
    0, 3, 6,
  ]);
});
