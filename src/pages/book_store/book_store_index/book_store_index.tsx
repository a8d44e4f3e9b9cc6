import { useState } from "react";
import {
  LazyList,
  Scroller,
  ScrollerController,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { api } from "../services/api.ts";

/** The store's home: what the editors have picked. */
export function BookStoreIndex() {
  const [controller] = useState(() => new ScrollerController({ initialEmptyStatus: "loading" }));
  const { items, isEmpty, isLast, setListData } = useScrollerList<string>();
  const onLoad = async (load: ScrollerLoad) => {
    const { data } = await api.getStoreIndex(load.pageIndex);
    const titles = Object.values(data).flatMap((section) => (section as { title?: string })?.title ?? []);
    setListData(load.pageIndex === 2 ? 1 : 0, titles, load);
  };
  return (
    <BookStoreTab name="index">
      <Scroller
        controller={controller}
        autoload
        enablePullDown
        enablePullUp
        isEmpty={isEmpty}
        noMore={isLast}
        onLoad={onLoad}
      >
        <LazyList items={items} itemSize={200}>
          {(title, index) => (
            <h2 key={index} style={{ padding: 16, height: 200 }}>
              {title}
            </h2>
          )}
        </LazyList>
      </Scroller>
    </BookStoreTab>
  );
}
