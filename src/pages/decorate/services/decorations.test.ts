/*
 * Checks how decoded items derive the pictures they show, and how the shop's one user is gathered
 * from several answers.
 */
import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { decorationUser } from "./decoration_user.ts";
import { Background, Pendant, Theme } from "./decorations.ts";

const PICTURE = "https://img.velt.example/a.png";

test("items show pictures of the image cloud alone", () => {
  const shown = `${PICTURE}?imageMogr2/format/webp`;
  // With no `imgUrl` given, the background falls back to its original picture; `applyMode` is
  // filled in as 0.
  expect(Background.fromJson({ originImgUrl: PICTURE })).toMatchObject({ applyMode: 0, displayImgUrl: shown });
  expect(Background.fromJson({ originImgUrl: "https://elsewhere.example/a.png" }).displayImgUrl).toBe("");
  expect(Pendant.fromJson({ imgUrl: PICTURE, priceList: [{ count: 5 }] })).toMatchObject({ displayImgUrl: shown });
  // An empty address stays in the list as "", so the shown pictures keep the positions of the
  // originals.
  expect(Theme.fromJson({ originImgUrlList: [PICTURE, ""] }).displayOriginImgUrlList).toEqual([shown, ""]);
  expect(() => Theme.fromJson({ originImgUrlList: [1] })).toThrow("originImgUrlList[0]");
});

test("the user of the shop is known from all answers about them, and forgotten with their log-in", () => {
  decorationUser.learn(null);
  expect(decorationUser.instance).toBeUndefined();
  decorationUser.learn({ userId: "1", worthBalance: 50 });
  // This answer leaves out `worthBalance`, and the 50 from the one before must survive it.
  decorationUser.learn({ userId: "1", iosWorthBalance: 20 });
  expect(decorationUser.instance).toMatchObject({ worthBalance: 50, iosWorthBalance: 20 });
  // Another id clears the store first, so the 50 of user "1" doesn't pass to user "2".
  decorationUser.learn({ userId: "2" });
  expect(decorationUser.instance?.worthBalance).toBeUndefined();
  forgetReader();
  expect(decorationUser.instance).toBeUndefined();
});
