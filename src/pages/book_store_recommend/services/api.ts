import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { RecommendModel, YouthRecommendModel } from "./models.ts";

/** What the service is asked for. */
const TYPES = { all: 1, header: 2, flow: 3 };

const { get } = service(dioManager.client, APP_API);

export const api = {
  getRecommend: (part: keyof typeof TYPES) => get("/api/v2/bookCity/recommend", RecommendModel, { type: TYPES[part] }),
  /** Despite the name, `beginIndex` counts pages. */
  getYouthRecommend: (beginIndex: number) =>
    get("/api/v2/bookCity/youthIndex", YouthRecommendModel, { beginIndex, pageSize: 20 }),
};
