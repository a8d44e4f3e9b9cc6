import { api } from "./api.ts";

const DEFAULT_LIMIT = 1000;

let limit = 0;
let isAsked = false;

async function initCloudConfig() {
  const { data } = await api.getAndroidConfig();
  limit = data.cloudSetting.bookshelfLimit ?? 0;
}

/** The shelf's own configuration. */
export const CloudConfig = {
  /** How many books a shelf should hold. The service is asked at the first use, which goes by the default. */
  get bookshelfLimit() {
    if (!isAsked) void initCloudConfig();
    isAsked = true;
    return limit > 0 ? limit : DEFAULT_LIMIT;
  },
};
