import { fetchData } from "#core/http/http.ts";
import { api } from "#pages/book_store/services/api.ts";
import { timeOf } from "./time_of.ts";

const SMALL = "/api/v1/welfareNew/getHasPrize";
const HOME = "/api/v2/bookCity/index?scene=1";

const fetchBare = async (path: string) => (await fetch(path)).json();

/** As the pages of the module ask: through every step of the client and the host, decoded. */
export const asPages = async () => ({
  small: await timeOf(() => fetchData(SMALL)),
  home: await timeOf(() => api.getStoreIndex(1)),
});

export const bare = async () => ({
  small: await timeOf(() => fetchBare(SMALL)),
  home: await timeOf(() => fetchBare(HOME)),
});
