import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Badge } from "#components/badge/badge.tsx";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { LikeButton, type LikeState } from "#components/like_button/like_button.tsx";
import { canGive, giveRedBean } from "#components/red_beans/give.tsx";
import { purse, usePurse } from "#components/red_beans/purse.ts";
import { bookReceiver } from "#components/red_beans/receiver.ts";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { whoActs, whoWrites } from "#core/user/user.ts";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./post_toolbar.module.css";

interface PostToolBarProps {
  /** Beside the way to write: a like, or beans and gifts. */
  type: "comment_like" | "comment_redbean_gift";
  /** Who gets the gifts; without a book nobody does. */
  bookId?: string;
  roleId?: string;
  onComment?: () => void;
  isLiked?: boolean;
  likeCount?: number;
  /** Sends the like. Fails when it has failed, after telling the reader. */
  onLike?: (state: LikeState) => Promise<unknown>;
  /** What the page is about, for the report of a like. */
  data?: ReportableData;
  /** Stands in the place of the app's own page for gifts. */
  onGift?: () => void;
  /** Stands in the place of giving a bean. */
  onRedBean?: () => void;
  /** A bubble over the bean, which opens by itself. */
  tip?: ReactNode;
}

/** The bar at the bottom of a character's pages: to write, and to like or to give. */
export const PostToolBar = observer(function PostToolBar(props: PostToolBarProps) {
  const { type, bookId, roleId, onComment, onGift, onRedBean, tip } = props;
  const node = useReportable();
  const [isTipped, setTipped] = useState(true);
  const report = (element: string) => node?.child(new ReportableData({ element })).reportTap();
  const context = usePageContext();
  usePurse({ isPatient: true });

  const comment = async () => {
    if (!(await whoWrites())) return;
    onComment?.();
    report("writecomment");
  };
  const gift = async () => {
    if (!(await whoActs())) return;
    if (onGift) onGift();
    else if (bookId) void hibridge.invoke(`/role/gift/${bookId}/${roleId ?? ""}`);
    report("giftenter");
  };
  const give = async () => {
    setTipped(false); // whoever taps has understood
    report("redbean");
    if (!onRedBean) return bookId && giveRedBean(context, bookReceiver(bookId, roleId ?? ""));
    if (await canGive(context)) onRedBean();
  };

  const bean = (
    <Badge type="Num" text={purse.count ? String(purse.count) : undefined} offset={[ppx(16), ppx(-8)]}>
      <SvgIcon name="resources/icons/redbean.svg" width={ppx(24)} height={ppx(20)} color="var(--color2)" />
    </Badge>
  );
  const actions =
    type === "comment_like" ? (
      <LikeButton
        isLiked={props.isLiked ?? false}
        likeCount={props.likeCount}
        onLike={(state) => {
          const element = { element: "likes" };
          node?.child(props.data?.copyWith(element) ?? new ReportableData(element)).reportTap();
          return props.onLike?.(state);
        }}
      />
    ) : (
      <div className={css.gifts}>
        {isTipped && tip ? (
          <BubbleTip content={tip} color="#ff6188" radius={4} spacing={8} showDelay={300} onTap={() => void give()}>
            <span className={css.bean} role="img" aria-label="送红豆">
              {bean}
            </span>
          </BubbleTip>
        ) : (
          <button type="button" className={css.bean} aria-label="送红豆" onClick={() => void give()}>
            {bean}
          </button>
        )}
        <button type="button" className={css.gift} aria-label="送礼物" onClick={() => void gift()}>
          <SvgIcon name="resources/icons/gift.svg" width={ppx(24)} height={ppx(20)} color="var(--color2)" />
        </button>
      </div>
    );
  return <FooterInputBtn isPill placeholder="回眸一顾，想看你的回复" onTap={() => void comment()} actions={actions} />;
});
