import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { giveRedBean } from "#components/red_beans/give.tsx";
import { purse, usePurse } from "#components/red_beans/purse.ts";
import type { Receiver } from "#components/red_beans/receiver.ts";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import type { BookListRedbeanInfoModel } from "../services/models.ts";
import { bookListStore } from "../services/stores.ts";
import css from "./red_bean_dialog.module.css";

type Info = BookListRedbeanInfoModel["data"];

/** The sheet in which readers give red beans to a book list, one at each tap. */
export const RedBeanDialog = observer(function RedBeanDialog({ bookListId }: { bookListId: string }) {
  const context = usePageContext();
  usePurse();
  const isOwn = bookListStore.getItem(bookListId)?.isOwner === 1;
  useEffect(() => {
    if (isOwn) context.close(); // it has come out that the guest who logged in over the sheet has made the list
  }, [isOwn, context]);
  const ask = async (signal: AbortSignal) => {
    await purse.settle(); // beans from the last sheet may still be on their way
    return (await api.getRedBeanInfo(bookListId, signal)).data;
  };
  const asked = useOfReader(ask, {
    about: bookListId,
    isFresh: true, // it sends readers without beans to where they get some
    onFailure: defaultOnError,
  });
  /** What the last gift has changed of it. */
  const [news, setNews] = useState<{ of?: Info; data: Partial<Info> }>();
  const info = asked && { ...asked, ...(news?.of === asked && news.data) };

  const give = async ({ ownerId }: Info) => {
    const receiver: Receiver = {
      key: `book list ${bookListId}`,
      message: () => "赠送红豆",
      async send(count) {
        const { data } = await api.giveRedBeans(bookListId, ownerId, count);
        bookListStore.change(bookListId, { redBeanStr: data.redBean });
        setNews({ of: asked, data });
      },
    };
    await giveRedBean(context, receiver, () => Toast.show("暂无红豆，快去获取红豆吧"));
    if (!purse.gift && !(await isLogin({ needLogin: false }))) context.close(); // a guest who would not log in
  };
  return (
    <div className={css.sheet}>
      <h2 className={css.title}>送红豆</h2>
      {info && (
        <>
          <div className={css.facts}>
            <Balance {...info} />
            <span>
              {info.rank ? `红豆榜第${info.rank}名` : `差${info.rankRedBeanCnt}红豆上榜`}/{info.redBean}颗
            </span>
          </div>
          <Button
            mode="linear"
            skin="primary"
            size="lg"
            width="100%"
            text="送本书单红豆"
            onTap={() => void give(info)}
          />
        </>
      )}
    </div>
  );
});

/** What the reader has left or, when the service has something to say about that, the way there. */
const Balance = observer(function Balance({ status, actionText, actionUrl }: Info) {
  const context = usePageContext();
  if (status === 0) return <span>剩余：{purse.isKnown ? purse.count : "-"}颗红豆</span>;
  const open = () => void (actionUrl && Application.router.navigateTo(context, actionUrl));
  return (
    <button type="button" className={css.action} onClick={open}>
      {actionText}
    </button>
  );
});
