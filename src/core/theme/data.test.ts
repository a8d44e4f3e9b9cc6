/*
 * These tests pin how colour texts are read and how a flat theme map becomes theme data. Most
 * spread `lightTheme` and override a few keys, so each result comes from the override or from a
 * fallback inside `fromJson`. What is wrong must throw rather than yield a half-read theme.
 */
import { expect, test } from "vitest";
import { ZqThemeData } from "./data.ts";
import { darkTheme, lightTheme } from "./default.ts";
import { StringColor } from "./string_color.ts";

// Eight digits carry alpha in front, so `80` moves to the end. An alpha of .5 gives 127.5, cut to
// 127, which is `7f`. Three parts after `rgba` are one too few, which gives white instead of an
// error.
test.each([
  ["#FFF", "#ffffff"],
  ["#FF6188", "#ff6188"],
  ["# FF 61 88", "#ff6188"],
  ["#80FF6188", "#ff618880"],
  ["rgba(0,0,0,.5)", "#0000007f"],
  ["rgba(255, 97, 136, 0)", "#ff618800"],
  ["rgb(1, 2, 3)", "#010203"],
  ["rgba(1,2,3)", "#ffffff"],
  ["hsl(1,2%,3%)", "#ffffff"],
  ["", "#ffffff"],
  [undefined, "#ffffff"],
])("the colour text %s is %s", (text, color) => {
  expect(StringColor.from(text)).toBe(color);
});

// The error must quote the refused text, so that a warning shows which colour was at fault.
test.each(["#12345G", "#", "rgb(1,2,x)", "rgba(0,0,0,)"])("%s is refused", (text) => {
  expect(() => StringColor.from(text)).toThrow(text);
});

test("the tab bar takes its look from the theme, its picture or the page", () => {
  const look = (theme: object) => {
    const { tabBarBgColor, tabBarBorderColor, tabBarColor } = ZqThemeData.fromJson({ ...lightTheme, ...theme });
    return [tabBarBgColor, tabBarBorderColor, tabBarColor];
  };
  expect(look({})).toEqual(["#ffffff", "#dddddd", "#4a4a4a"]);
  // A dark theme takes its bar from `primaryBgColor1`, so the `#123` given here has no effect.
  expect(look({ ...darkTheme, "tabBar.bgColor": "#123" })).toEqual(["#1a1718", "#666666", "#cccccc"]);
  expect(look({ "tabBar.bgColor": "#123", "tabBar.borderColor": "#456" })).toEqual(["#112233", "#445566", "#4a4a4a"]);
  expect(look({ "tabBar.img.bgImg": "https://x/y.png", "tabBar.color": "#123" })).toEqual([
    "#00000000",
    "#00000000",
    "#112233",
  ]);
  expect(look({ "tabBar.img.bgImg": "" })[0]).toBe("#ffffff");
});

test("icons come from the theme, animated ones only where it says so", () => {
  // With `isDefault` false a tab has an animated icon only through its own `-webp` flag, as the
  // store has here.
  const own = ZqThemeData.fromJson({
    ...lightTheme,
    isDefault: false,
    "tabBar.img.nav-my-a": "https://x/my.png",
    "tabBar.img.nav-store-webp": true,
  });
  expect(own.tabBarImgNavMy).toBe("resources/icons/icon_tabbar.svg#profile");
  expect(own.tabBarImgNavMyOn).toBe("https://x/my.png");
  expect(own.tabBarImgNavMyWebp).toBeUndefined();
  expect(own.tabBarImgNavStoreWebp).toBe("resources/icons/icon_tabbar_books.webp");
  expect(ZqThemeData.defaultDay().tabBarImgNavMyWebp).toBe("resources/icons/icon_tabbar_profile.webp");
});

test("a missing colour is white, any other fault refuses the theme", () => {
  expect(ZqThemeData.fromJson({ ...lightTheme, color3: undefined }).color3).toBe("#ffffff");
  expect(ZqThemeData.defaultDark().tertiaryBgColor1).toBe("#000000");
  // Leaving out `isDefault` fails because at least one tab of `lightTheme` has no `-webp` flag to
  // decide in its stead.
  for (const fault of [
    { isDark: undefined },
    { isDefault: "yes" },
    { isDefault: undefined },
    { primaryLinear2: undefined },
    { primaryLinear2: ["#FFF", 1] },
    { color3: 3 },
    { color3: "#GGG" },
    { "tabBar.data.height": "49" },
    { "tabBar.img.nav-my": 1 },
    { "tabBar.img.nav-my-webp": "true" },
  ])
    expect(() => ZqThemeData.fromJson({ ...lightTheme, ...(fault as object) }), JSON.stringify(fault)).toThrow();
});
