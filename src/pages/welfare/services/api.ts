import { claim, ensure, get } from "#core/http/http.ts";
import {
  ActivityModel,
  DailyTaskHistoryModel,
  DailyTaskReceiveModel,
  OpenTreasureBoxModel,
  PublicBindInfoModel,
  WelfareInfoModel,
} from "./models.ts";

/** What readers get for nothing, and what they do for it. */
export const api = {
  getWelfareInfo: () => get("/api/v2/welfareNew/getWelfareInfo", WelfareInfoModel),
  openTreasureBox: () => ensure("/api/v1/welfareNew/openTreasureBox", OpenTreasureBoxModel),
  /** Pays a task's reward out. */
  getReceiveInfo: (id: string) => claim("/api/v1/mission/receive", DailyTaskReceiveModel, { id }),
  /** Ties the reader's WeChat to them. */
  getBindInfo: (unionId: string) => claim("/api/v1/mission/bind", PublicBindInfoModel, { unionId }),
  getHistoryList: (pageIndex: number) => get("/api/v1/mission/log", DailyTaskHistoryModel, { pageIndex, pageSize: 20 }),
  getPopularActivities: (pageIndex: number) =>
    get("/api/v1/activity/index", ActivityModel, { pageIndex, pageSize: 10 }),
};
