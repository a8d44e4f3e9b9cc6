import { expect, test } from "./phone.ts";

test("what is seen and tapped is reported, and the page each time it is seen again", async ({ phone }) => {
  const expected: string[] = [];
  const expectAlso = async (...events: string[]) => {
    expected.push(...events);
    const reported = async () =>
      (await phone.asked("bi.report")).map(({ data }) => [data.event_id, data.did].filter(Boolean).join(" "));
    await expect(async () => (await reported()).sort(), { timeout: 5000 }).toEqual(expected.toSorted());
  };
  const rows = (...indexes: number[]) => indexes.map((index) => `zq_E_demo_row r${index}`);

  await phone.open("/velt/demo?section=reports");
  await expectAlso("zq_P_demo", ...rows(0, 1, 2, 3));
  await phone.tap("第2行");
  await phone.module.getByText("第12行").scrollIntoViewIfNeeded();
  await expectAlso("zq_A_demo_row r1", ...rows(8, 9, 10, 11));

  await phone.tap("盖弹窗");
  await phone.see("本页仍看得见");
  await phone.tap("关闭");
  await phone.tap("盖一页");
  await phone.see("加入书架");
  await phone.rest();
  await phone.host((host) => host.back());
  await expectAlso("zq_P_demo", ...rows(8, 9, 10, 11));

  await phone.host((host) => host.news["App to the back"]!(host));
  await phone.host((host) => host.news["App to the front"]!(host));
  await expectAlso("zq_P_demo", ...rows(8, 9, 10, 11));
});
