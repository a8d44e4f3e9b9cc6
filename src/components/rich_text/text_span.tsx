import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { InlineLink } from "./inline_link.tsx";
import css from "./rich_text.module.css";

interface LeadingTextSpanProps {
  /** Whom the text answers; nothing shows for nobody. */
  userName?: string;
  color?: string;
  onTap?: () => void;
}

/** "回复@小满:" before an answer. */
export function LeadingTextSpan({ userName, color = "var(--primary1)", onTap }: LeadingTextSpanProps) {
  if (!userName || userName === "0") return null;
  return (
    <span className={css.target}>
      回复
      <InlineLink color={color} onTap={onTap}>
        @{userName}
      </InlineLink>
      :
    </span>
  );
}

/** An icon at the end of a comment's text: it has pictures too, which don't show here. */
export const TrailingTextSpan = ({ size = 12, color = "var(--color4)" }) => (
  <span className={css.icon}>
    <SvgIcon name="resources/icons/picture.svg" width={ppx(size)} color={color} />
  </span>
);

/** The word "详情" after the dots where a text is cut, for one that can be read whole on another page. */
export const DetailTextSpan = ({ color = "var(--primary1)" }) => <span style={{ color }}>详情</span>;
