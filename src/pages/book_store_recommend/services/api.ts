import { get } from "#core/http/http.ts";
import { RecommendModel, YouthRecommendModel } from "./models.ts";

/** What the service is asked for. */
const TYPES = { all: 1, header: 2, flow: 3 };

export const api = {
  getRecommend: (part: keyof typeof TYPES) => get("/api/v2/bookCity/recommend", RecommendModel, { type: TYPES[part] }),
  /** Despite the name, `beginIndex` counts pages. */
  getYouthRecommend: (beginIndex: number) =>
    get("/api/v2/bookCity/youthIndex", YouthRecommendModel, { beginIndex, pageSize: 20 }),
};
