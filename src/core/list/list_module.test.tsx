import { expect, test } from "vitest";
import { ListModules } from "./list_module.ts";

const module = (name: string, itemCount: number) => ({
  itemCount,
  itemBuilder: (index: number) => <i>{name + index}</i>,
});

test("several parts are one list", () => {
  const modules = [module("a", 3), module("b", 0), module("c", 2)];
  expect(ListModules.itemCount(modules)).toBe(5);
  expect(ListModules.itemBuilder(modules, 4)).toEqual(<i>c1</i>);
  expect(ListModules.itemBuilder(modules, 5)).toBeUndefined();
  expect(ListModules.itemsBuilder(modules)).toHaveLength(5);
});
