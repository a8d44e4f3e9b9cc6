/*
 * Pages through the demo comments of one source and shows them as rows in a scroller. The list
 * hook asks the api for a page by its index and size; the frame it returns drives the scroller,
 * and its items go to the lazy list, which turns each into a memoized row.
 */
import type { ReactNode } from "react";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { api, type DemoSource } from "../services/api.ts";
import { CommentRow } from "./comment_row.tsx";

interface CommentListProps {
  source?: DemoSource;
  pageSize?: number;
  /** Scrolls above the rows. */
  lead?: ReactNode;
}

export function CommentList({ source = "comments", pageSize = 20, lead }: CommentListProps) {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.comments(source, pageIndex, pageSize), {
    idOf: (comment) => comment.id,
  });
  return (
    <Scroller
      {...frame}
      empty={ScrollerEmpty.normal("还没有人说话", { btnText: "抢沙发", onBtnTap: () => Toast.show("沙发是你的了") })}
      footer={ScrollerFooter.imageNoMore()}
      lead={lead}
    >
      <LazyList items={items} itemSize={192}>
        {(comment) => <CommentRow key={comment.id} comment={comment} />}
      </LazyList>
    </Scroller>
  );
}
