import type { ReactNode } from "react";
import { ZqHeader, ZqHeaderCloseButton, ZqHeaderTitle } from "#components/header/header.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { Page } from "#components/page/page.tsx";
import { ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./talk_page.module.css";

interface TalkPageProps {
  title: string;
  /** It is a sheet over another page. */
  isSheet: boolean;
  /** At the end of a page's header. */
  trailing?: ReactNode;
  /** The bar at the bottom. */
  footer?: ReactNode;
  children: ReactNode;
}

/** What people say, with a bar to join in. */
export function TalkPage({ title, isSheet, trailing, footer, children }: TalkPageProps) {
  const { close } = usePageContext();
  if (!isSheet)
    return (
      <LikeContainer className={css.page}>
        <Page title={title} trailing={trailing}>
          <div>{children}</div>
          {footer}
        </Page>
      </LikeContainer>
    );
  return (
    <LikeContainer className={css.sheet}>
      <ZqHeader leading={<ZqHeaderCloseButton onTap={() => close()} />} middle={<ZqHeaderTitle title={title} />} />
      <div>{children}</div>
      {footer}
    </LikeContainer>
  );
}

/** Stands in the place of what has been deleted. */
export function Deleted({ text, ...page }: Pick<TalkPageProps, "title" | "isSheet"> & { text: string }) {
  const { close } = usePageContext();
  return <TalkPage {...page}>{ScrollerEmpty.normal(text, { btnText: "返回", onBtnTap: () => close() })}</TalkPage>;
}

/** Opens such a page as a sheet, so many pixels below the status bar. A drag to the right closes it. */
export const openTalkSheet = (context: PageContext, label: string, view: ReactNode, topOffset = 0) =>
  Modal.bottomSheet(
    () => (
      <div className={css.frame} style={{ marginTop: topOffset }}>
        {view}
      </div>
    ),
    context,
    { label, withSafeArea: false, closeOnTapBackdrop: false, closeOnDragToRight: true, isForAnyone: true },
  );
