// @vitest-environment happy-dom
import { expect, test, vi } from "vitest";
import { api } from "#pages/book_store/services/api.ts";
import { FinishedModel, FinishedMoreModel } from "#pages/book_store/services/models/themed_list.ts";
import { loadFinished } from "./finished_sections.ts";

const romance = { title: "言情完结", type: "1", name: "yqTab", operationTagType: "-1", tagId: "-31001" };
const short = { ...romance, operationTagType: "0" };
const items = [{ bookId: "7", bookName: "长夜" }];
const rank = { tagId: -1, subTagId: 0, rankId: "ct_zq", rankPeriod: 4 };
const RANK = "/rank?tagId=-1&subTagId=0&rankId=ct_zq&periodId=4";

test("headings lead to what the service names, else to where their section belongs", async () => {
  const section = { title: "题", jumpTitle: "往期", items };
  const data = {
    pageName: "done",
    selectBooksInfo: { ...section, linkUrl: "" },
    goodBooksInfo: { ...section, linkUrl: "/tags" },
    hotFinishBooksInfo: { ...section, items: [] },
    halfPriceBooksInfo: { ...section, linkUrl: "/tags" },
    ranksInfo: { ...section, items: [{ ...rank, items }] },
    themeBooks2Info: { ...section, jumpTitle: "问&答" },
  };
  vi.spyOn(api, "getFinished").mockResolvedValue(FinishedModel.fromJson({ data }));
  const modules: any[] = (await loadFinished(romance, 1)).items;
  expect(modules.filter(({ props }) => "actionTitle" in props).map(({ props }) => props.actionUrl)).toEqual([
    "/store/done/selectBooksInfo?title=题",
    "/tags",
    undefined,
    RANK,
    "/store/done/themeBooks2Info?title=问%26答",
  ]);
});

test("the books without end begin under a heading, which leads nowhere from short stories", async () => {
  const more = (pageIndex: number) => ({
    data: { pageIndex, pageSize: 10, title: "好书", jumpTitle: "更多", items, ...rank },
  });
  const ask = vi.spyOn(api, "getFinishedMore");
  ask.mockImplementation(async (_type, _tag, pageIndex) => FinishedMoreModel.fromJson(more(pageIndex)));
  const load = async (tab: typeof romance, page: number) =>
    (await loadFinished(tab, page)).items.map(({ props }: any) => props.index ?? [props.title, props.actionUrl]);
  expect(await load(romance, 2)).toEqual([["好书", RANK], 0]);
  expect(await load(short, 2)).toEqual([["好书", undefined], 0]);
  expect(await load(romance, 3)).toEqual([10]);
});
