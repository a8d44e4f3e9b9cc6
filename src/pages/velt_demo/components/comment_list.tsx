import type { ReactNode } from "react";
import {
  LazyList,
  Scroller,
  ScrollerEmpty,
  ScrollerFooter,
  type ScrollerLoad,
  ScrollerMultiChild,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { api, type DemoComment, type DemoSource } from "../services/api.ts";
import { CommentRow } from "./comment_row.tsx";

interface CommentListProps {
  source?: DemoSource;
  pageSize?: number;
  /** Scrolls above the rows. */
  lead?: ReactNode;
}

export function CommentList({ source = "comments", pageSize = 20, lead }: CommentListProps) {
  const { items, isEmpty, isLast, setListData } = useScrollerList<DemoComment>();
  const onLoad = async (load: ScrollerLoad) => {
    const { data } = await api.comments(source, load.pageIndex, pageSize);
    setListData(data.isLast, data.items, load);
  };
  return (
    <Scroller
      autoload
      enablePullDown
      enablePullUp
      isEmpty={isEmpty}
      noMore={isLast}
      empty={ScrollerEmpty.normal("还没有人说话", { btnText: "抢沙发", onBtnTap: () => {} })}
      footer={ScrollerFooter.imageNoMore()}
      onLoad={onLoad}
    >
      <ScrollerMultiChild>
        {lead}
        <LazyList items={items} itemSize={200}>
          {(comment) => <CommentRow key={comment.id} comment={comment} />}
        </LazyList>
      </ScrollerMultiChild>
    </Scroller>
  );
}
