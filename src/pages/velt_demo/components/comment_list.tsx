import type { ReactNode } from "react";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { api, type DemoSource } from "../services/api.ts";
import { CommentRow } from "./comment_row.tsx";

interface CommentListProps {
  source?: DemoSource;
  pageSize?: number;
  /** Scrolls above the rows. */
  lead?: ReactNode;
}

export function CommentList({ source = "comments", pageSize = 20, lead }: CommentListProps) {
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => (await api.comments(source, pageIndex, pageSize)).data,
  );
  return (
    <Scroller
      {...frame}
      empty={ScrollerEmpty.normal("还没有人说话", { btnText: "抢沙发", onBtnTap: () => {} })}
      footer={ScrollerFooter.imageNoMore()}
    >
      {lead}
      <LazyList items={items} itemSize={200}>
        {(comment) => <CommentRow key={comment.id} comment={comment} />}
      </LazyList>
    </Scroller>
  );
}
