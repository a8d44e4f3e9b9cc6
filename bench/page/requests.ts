import { APP_API } from "#core/http/addresses.ts";
import { hostAdapter } from "#core/http/host_adapter.ts";
import { fetch as fetchData } from "#core/http/http.ts";
import { api } from "#pages/book_store/services/api.ts";
import { medians } from "./medians.ts";

const ROUNDS = 200;
const send = hostAdapter();
const timeouts = { connect: 9999, send: 9999, receive: 9999 };

/** Asks for an answer as a page of the module does, and in plainer ways. */
async function compare(path: string, asPagesDo: () => Promise<unknown>) {
  const works = {
    "bare fetch and JSON.parse": async () => (await fetch(path)).json(),
    "through the host": () => send({ method: "GET", baseUrl: APP_API, path, query: {}, headers: {}, timeouts }),
    "whole chain, decoded": asPagesDo,
  };
  await medians(works, ROUNDS / 10);
  return medians(works, ROUNDS);
}

const PRIZE = "/api/v1/welfareNew/getHasPrize";

export const measureRequests = async () => ({
  "A small answer": await compare(PRIZE, () => fetchData(PRIZE)),
  "The store's home": await compare("/api/v2/bookCity/index?scene=1", () => api.getStoreIndex(1)),
});
