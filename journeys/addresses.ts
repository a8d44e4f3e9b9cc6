/** What the development service knows, by the names that routes have for it. */
const SAMPLES: Record<string, string | undefined> = {
  authorId: "700000008838476409",
  bookId: "5",
  booklistId: "300",
  hongBaoId: "hb7064",
  id: "5001",
  keyword: "长安",
  postId: "900001",
  rankId: "Popularity",
  recName: "themeBooks1",
  recPageName: "index",
  roleId: "800000004480977989",
  tagId: "10432",
  type: "add",
  userId: "20011",
};

/** What some pages need besides their path. `:service` is where the service lies. */
const QUERIES: Record<string, string | undefined> = {
  "/decorate/emojiPreview": "?packageId=1001",
  "/decorate/preview": "?type=theme&id=802",
  "/modal/medal": "?badgeName=嗜书如命&tip=读完一百本书&coverUrl=:service/pictures/medal/书/fan4",
  "/velt/demo": "?section=", // the gallery
  "/upgraded/membership/benefit": "?pageType=1",
};

/** Comments have other ids after each start: where the service lists some. */
const COMMENTS: Record<string, string | undefined> = {
  "/book/:bookId/comment/:commentId": "v3/comment/getCommentList?type=2&",
  "/book/:bookId/:chapterId/authorComment/:commentId": "v1/chapter/getAuthorComment?chapterId=1&",
  "/post/:postId/comment/:commentId": "v1/community/post/commentInfoList?",
  "/role/:roleId/comment/:commentId": "v1/role/getCommentList?",
};

async function findComment(service: string, route: string) {
  const answer = await fetch(
    `${service}/api/${COMMENTS[route]}${new URLSearchParams(SAMPLES as Record<string, string>)}`,
  );
  return /"id":"(\d+)/.exec(await answer.text())?.[1];
}

/** An address that a route of the module opens with something on it. What has no sample is "1". */
export async function addressOf(route: string, service: string) {
  const commentId = COMMENTS[route] && (await findComment(service, route));
  const samples: typeof SAMPLES = { ...SAMPLES, commentId };
  const path = route.replace(/:(\w+)/g, (_, name: string) => encodeURIComponent(samples[name] ?? "1"));
  return path + (QUERIES[route] ?? "").replace(":service", service);
}
