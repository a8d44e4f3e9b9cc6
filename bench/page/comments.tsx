/*
 * Draws the same 2,000 comments either in the app's own scroller or in a bare virtua list. Both
 * share the row function and the row's size, so that a difference between them comes from the list
 * around the rows.
 */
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

/**
 * All the comments are there from the start, so loading is turned off: a drag to the end must not
 * ask for another page.
 */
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

/**
 * The parameter has a capital letter because JSX takes a lower-case name for an HTML element.
 */
async function show(List: (props: ListProps) => ReactNode) {
  const { data } = await api.comments("comments", 1, 2000);
  return showPage(<List comments={data.items} />, "article");
}

export const showFramed = () => show(FramedList);
export const showPlain = () => show(PlainList);
