import { CommentList } from "../components/comment_list.tsx";
import { DemoPage } from "../components/demo_page.tsx";
import { RecordList } from "../components/record_list.tsx";
import { Sample } from "../components/sample.tsx";

export default function Lists() {
  return (
    <Sample title="Scroller, SliverSectionList">
      <DemoPage title="一页一页">
        <CommentList lead={<h2 style={{ padding: 16, background: "var(--tertiary1)" }}>书友说</h2>} />
      </DemoPage>
      <DemoPage title="两千条">
        <CommentList pageSize={2000} />
      </DemoPage>
      <DemoPage title="没有内容">
        <CommentList source="empty" />
      </DemoPage>
      <DemoPage title="加载失败">
        <CommentList source="failing" />
      </DemoPage>
      <DemoPage title="按月分组">
        <RecordList />
      </DemoPage>
    </Sample>
  );
}
