import { useEffect } from "react";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { UserRow } from "./components/user_row.tsx";
import { api } from "./services/api.ts";

interface MyFansScreenProps {
  /** Absent: the reader. */
  userId?: string;
}

/** Who follows somebody. */
const MyFansScreen = (props: MyFansScreenProps) => <Fans key={useReader()} {...props} />;
export default own(MyFansScreen);

function Fans({ userId }: MyFansScreenProps) {
  const navigate = useNavigate();
  const shownId = useOfReader(async () => userId ?? (await ZqData.ktguid) ?? "", { about: userId });
  useEffect(() => {
    if (shownId !== undefined) BIReport.report("myfans", "P", { pdid: shownId });
  }, [shownId]);
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getMyFans(pageIndex, userId), {
    isTimed: true,
    idOf: (user) => user.userId,
  });

  const write = () => {
    BIReport.report("myfans", "A", { pdid: shownId, uiName: "writepost" });
    navigate("/community");
  };
  const empty =
    userId === undefined
      ? ScrollerEmpty.normal("快去发帖，让更多小可爱关注你", { btnText: "去发帖", onBtnTap: write })
      : ScrollerEmpty.normal("还没有用户关注TA");
  return (
    <Page title={userId === undefined ? "我的粉丝" : "TA的粉丝"}>
      <Reportable data={new ReportableData({ page: "myfans", pageId: shownId })}>
        <Scroller {...frame} empty={empty}>
          <LazyList items={items} itemSize={68}>
            {(user) => <UserRow key={user.userId} user={user} />}
          </LazyList>
        </Scroller>
      </Reportable>
    </Page>
  );
}
