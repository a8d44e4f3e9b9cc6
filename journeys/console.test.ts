import { test } from "./phone.ts";

test("an app's developer tries a path of the bridge, and looks into the shelf", async ({ phone }) => {
  await phone.open("/bookshelf");
  await phone.see("未读过"); // there are books to look into
  await phone.host((host) => void host.open("/velt/demo"));
  await phone.rest();
  await phone.tap("调试");
  await phone.tap("Hibridge调用");
  await phone.tap("发送请求");
  await phone.see("code: 0,");
  await phone.tap("返回");
  await phone.tap("书架");
  await phone.tap("书架数据");
  await phone.see("我是简介");
});
