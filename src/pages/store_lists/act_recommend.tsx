import { ZqImage } from "#components/image/image.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { ActRecommendModelDataItem } from "#pages/book_store/services/models/themed_list.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./act_recommend.module.css";

/** A list this short ends without a line that says "no more". */
const SHORT = 5;

/** What the store has pointed out before: activities, new books, news. */
export default function ActRecommend() {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getactHistoryList(pageIndex), {
    idOf: "none", // the same book may have been pointed out twice
    isTimed: true,
  });
  return (
    <Page title="精彩推荐">
      <div>
        <Scroller
          {...frame}
          empty={ScrollerEmpty.normal("无精彩推荐")}
          footer={items.length > SHORT ? ScrollerFooter.imageNoMore() : undefined}
        >
          <LazyList items={items} itemSize={172}>
            {(item, index) => <Activity key={index} item={item} isFirst={!index} />}
          </LazyList>
        </Scroller>
      </div>
    </Page>
  );
}

interface ActivityProps {
  item: ActRecommendModelDataItem;
  isFirst: boolean;
}

function Activity({ item: { typeName, title, imgUrl, url }, isFirst }: ActivityProps) {
  const context = usePageContext();
  const open = () => void (url && Application.router.navigateTo(context, url));
  return (
    <button type="button" className={isFirst ? css.activity : css.next} onClick={open}>
      <span className={css.line}>
        {typeName && <span className={css.type}>{typeName}</span>}
        {title}
      </span>
      {imgUrl && <ZqImage className={css.picture} src={imgUrl} fit="fill" />}
    </button>
  );
}
