import type { ReactNode } from "react";
import { VList } from "virtua";
import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { CommentRow } from "#pages/velt_demo/components/comment_row.tsx";
import { api, type DemoComment } from "#pages/velt_demo/services/api.ts";
import { showPage } from "./show_page.tsx";

interface ListProps {
  comments: DemoComment[];
}

const ROW = 200;
const row = (comment: DemoComment) => <CommentRow key={comment.id} comment={comment} />;

const FramedList = ({ comments }: ListProps) => (
  <Scroller noMore autoload={false} onLoad={async () => {}}>
    <LazyList items={comments} itemSize={ROW}>
      {row}
    </LazyList>
  </Scroller>
);

const PlainList = ({ comments }: ListProps) => (
  <VList data={comments} itemSize={ROW} bufferSize={600}>
    {row}
  </VList>
);

/** Measured at the second showing: no list is the first thing that the module draws. */
async function show(List: (props: ListProps) => ReactNode) {
  const { data } = await api.comments("comments", 1, 2000);
  const list = <List comments={data.items} />;
  await showPage(list, "article");
  const root = document.getElementById("root")!;
  root.replaceWith(root.cloneNode());
  return showPage(list, "article");
}

export const showFramed = () => show(FramedList);
export const showPlain = () => show(PlainList);
