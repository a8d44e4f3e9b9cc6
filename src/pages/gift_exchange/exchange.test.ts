import { expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { exchange } from "./exchange.tsx";
import { api } from "./services/api.ts";

vi.mock("#core/user/user.ts", () => ({ whoPays: async () => ({ isPresent: true }) }));
vi.mock("./components/buy_dialog.tsx", () => ({ BuyDialog: () => null }));

test("a gift is offered for coins only at a price that the reader can see", async () => {
  const told = vi.spyOn(Toast, "show").mockImplementation(() => {});
  const sheet = vi.spyOn(Modal, "bottomSheet").mockResolvedValue(undefined);
  const offers = [{}, { changeInfo: { name: "《长安客》" } }, { changeInfo: { name: "《长安客》", price: 300 } }];
  for (const offer of offers) {
    const data = { code: -32007, data: { ...offer, booksInfo: { items: [] }, marketInfo: [] } };
    const refusal = new UnexpectCodeError(
      { data, request: { path: "/gift", baseUrl: "", query: {} } } as never,
      -32007,
      "本周次数已用完",
    );
    vi.spyOn(api, "exchange").mockRejectedValueOnce(new HttpError({} as never, refusal));
    await exchange({} as never, "CODE");
  }
  expect(told.mock.calls).toEqual([["本周次数已用完"], ["本周次数已用完"]]);
  expect(sheet).toHaveBeenCalledTimes(1);
});
