import { APP_API } from "#core/http/addresses.ts";
import { hostAdapter } from "#core/http/host_adapter.ts";
import { api } from "#pages/book_store/services/api.ts";
import { medians } from "./medians.ts";

const PATH = "/api/v2/bookCity/index";
const send = hostAdapter();

/** The store's home, asked for as the store does, and in plainer ways. */
export async function measureRequests() {
  const timeouts = { connect: 9999, send: 9999, receive: 9999 };
  const works = {
    "bare fetch and JSON.parse": async () => (await fetch(`${PATH}?scene=1`)).json(),
    "through the host": () =>
      send({ method: "GET", baseUrl: APP_API, path: PATH, query: { scene: 1 }, headers: {}, timeouts }),
    "whole chain, decoded": () => api.getStoreIndex(1),
  };
  await medians(works, 20);
  return medians(works, 200);
}
