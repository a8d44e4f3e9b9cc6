import { observer } from "mobx-react-lite";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import { moods } from "#components/mood/moods.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { whoActs } from "#core/user/user.ts";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { ParagraphSheet } from "../services/paragraph_sheet.ts";
import { HINT, writeOfParagraph } from "../services/write.ts";
import css from "./comment_footer.module.css";
import { EmotionBar } from "./emotion_bar.tsx";

/** What the reader feels at the paragraph. Alone, so that a choice leaves the open bubble as it is. */
const ChosenMood = observer(function ChosenMood({ sheet }: { sheet: ParagraphSheet }) {
  const { chosen } = sheet.mood;
  if (!chosen) return <span className={css.mood}>心情</span>;
  return (
    <span className={css.mood} role="img" aria-label={`心情：${moods[chosen - 1]!.title}`}>
      <MoodIcon id={String(chosen)} />
    </span>
  );
});

/** A tap shows the moods to choose from; guests log in first. */
const MoodTitle = observer(function MoodTitle({ sheet }: { sheet: ParagraphSheet }) {
  const title = <ChosenMood sheet={sheet} />;
  if (sheet.isLogin)
    return (
      <BubbleTip content={<EmotionBar choice={sheet.mood} />} radius={27} spacing={26} color="#000000cc">
        {title}
      </BubbleTip>
    );
  return (
    <button type="button" onClick={async () => (await whoActs()) && sheet.meet()}>
      {title}
    </button>
  );
});

interface CommentFooterProps {
  sheet: ParagraphSheet;
  onClose: () => void;
}

/** The way to say something, to leave a mood, and out. */
export function CommentFooter({ sheet, onClose }: CommentFooterProps) {
  const context = usePageContext();
  return (
    <footer className={css.footer}>
      <ThrottleGestureDetector
        milliseconds={1000}
        className={css.input}
        onTap={() => void writeOfParagraph(context, sheet)}
      >
        {HINT}
      </ThrottleGestureDetector>
      <MoodTitle sheet={sheet} />
      <span className={css.divider} />
      <button type="button" className={css.close} aria-label="关闭段评" onClick={onClose}>
        <SvgIcon name="resources/icons/close.svg" width={ppx(14)} />
      </button>
    </footer>
  );
}
