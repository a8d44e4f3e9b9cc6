import { useEffect } from "react";
import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { useLatest } from "#core/store/latest.ts";
import { api } from "#pages/community/services/api.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./author_notice.module.css";

const SEEN = "isAuthorPostNotified";
const TITLE = "已获得作家专享权益";

const show = (context: PageContext) =>
  Modal.dialog(
    ({ close }) => {
      const confirm = () => {
        close();
        void HiveManager.appBox.then((box) => box.put(SEEN, true));
      };
      return (
        <div className={css.notice}>
          <h2>{TITLE}</h2>
          <p>{"专属标识：社区互动展示作家信息、标识\n专区曝光：你的发帖将展示在「作家说」"}</p>
          <Button text="我知道了" skin="primary" mode="linear" onTap={confirm} />
        </div>
      );
    },
    context,
    { label: TITLE, closeable: false },
  );

/** Tells authors what they have of posting, until they have read it once on this phone. Who has gone on is told next time. */
export function useAuthorNotice() {
  const context = usePageContext();
  const latest = useLatest();
  useEffect(() => {
    const isToTell = async () => {
      if ((await HiveManager.appBox).getIfReady(SEEN) === true) return false;
      return (await api.getRecommendTagList(-1)).data.isAuthor === 1;
    };
    void latest.load(isToTell, (isNews) => void (isNews && context.isInFront && show(context)));
  }, [latest, context]);
}
