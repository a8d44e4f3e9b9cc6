/*
 * Draws a button for each kind of message whose count in `messageNotifier` is above zero. A tap is
 * reported, opens the page for that kind and, two seconds later, has the notifier mark the kind as
 * read.
 */
import { observer } from "mobx-react-lite";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { type MessageKind, messageNotifier } from "../services/message_notifier.ts";
import css from "./message_bubble.module.css";

/** The page that opens has to be in front before the bubble changes. */
const READ_AFTER = 2000;

/**
 * `kind` does three jobs: it is the key into `counts`, the name of the CSS class and what `read`
 * is told. A new entry needs all three to exist.
 */
const KINDS: { kind: MessageKind; text: string; uiName: string; url: string }[] = [
  { kind: "fansCount", text: "关注", uiName: "follow", url: "/community/myfans" },
  { kind: "likeCount", text: "赞", uiName: "like", url: "/my/message?index=0" },
  { kind: "replyCount", text: "回复", uiName: "social", url: "/my/message?index=1" },
];

/** What the reader has got from others since they last looked, over the main tab bar. */
export const MessageBubble = observer(function MessageBubble({ isFolded }: { isFolded: boolean }) {
  const navigate = useNavigate();
  const { counts, hasMessage } = messageNotifier;
  const open = ({ kind, uiName, url }: (typeof KINDS)[number]) => {
    BIReport.report("messagepop", "A", { uiName });
    navigate(url);
    // Taken at the moment of the tap. If this reader has left before the timer fires, nothing is
    // marked as read, so the messages of whoever came next stay untouched.
    const reader = presentReader();
    setTimeout(() => hasLeft(reader) || messageNotifier.read(kind), READ_AFTER);
  };
  const isAway = isFolded || !hasMessage; // the first message, too, unfolds it
  // The outer element stays mounted while folded, and `inert` keeps its buttons out of reach of
  // taps and focus.
  return (
    <div className={css.place} data-folded={isAway || undefined} inert={isAway}>
      <div className={css.bubble}>
        {hasMessage && (
          <>
            <div className={css.box}>
              {KINDS.filter(({ kind }) => counts[kind] > 0).map((item) => (
                <button key={item.kind} type="button" className={css[item.kind]} onClick={() => open(item)}>
                  {counts[item.kind]}
                  {item.text}
                </button>
              ))}
            </div>
            <SvgIcon
              name="resources/icons/message_corner.svg"
              width={ppx(14)}
              height={ppx(6)}
              color="var(--secondary1)"
            />
          </>
        )}
      </div>
    </div>
  );
});
