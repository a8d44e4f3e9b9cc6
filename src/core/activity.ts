import { ACTIVITY_SITE, TEST_ACTIVITY_SITE } from "#core/http/addresses.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";

const TEST_HOST = "oaappapi";

/** Has the app open one of the pages on which something goes on. With the test API it is the test of that page. */
export async function openActivity(id: string) {
  const isTest = (await ZqData.baseUrl)?.includes(TEST_HOST);
  ZqNavigator.navigateTo(`${isTest ? TEST_ACTIVITY_SITE : ACTIVITY_SITE}/mirt/${id}`);
}
