import type { Feature } from "../page/feature.ts";

/** What was looked for in the app before the module did the searching. */
export default {
  channels: { "app.channel": { "sql.selectSearchHistory": () => "长夜,破镜重圆, 林小满 ,推理" } },
} satisfies Feature;
