import { openBox } from "#platform/box_store.ts";

const value = { name: "长夜有灯", tags: ["古言", "完结"], words: 1_234_567, at: new Date() };

export async function fillBoxes(entries: number) {
  const [large, small] = await Promise.all([openBox("large"), openBox("small")]);
  await Promise.all([small.put("key", value), ...Array.from({ length: entries }, (_, i) => large.put(i, value))]);
}

/** How long the first opening of each box takes, in milliseconds. To be asked right after a start. */
export async function openBoxes() {
  await openBox("none"); // opens the database
  const open = async (name: string) => {
    const start = performance.now();
    await openBox(name);
    return performance.now() - start;
  };
  return { small: await open("small"), large: await open("large") };
}
