/*
 * Runs the rich text component through its inputs and limits: a serialized list of mixed runs,
 * leading and trailing spans, line clamping, and emoji at several font sizes. Tappable spans all
 * answer with the same toast.
 */
import { Emoji } from "#components/rich_text/emoji.ts";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { DetailTextSpan, LeadingTextSpan, TrailingTextSpan } from "#components/rich_text/text_span.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Sample } from "../components/sample.tsx";
import { emoticon, run } from "../services/sample_text.ts";
import css from "./rich_texts.module.css";

/**
 * The component takes this text as a JSON string. JSON.stringify escapes the line break and the
 * backslash, so C:\read in the text stays valid JSON. The tag-like <b> is there as literal text
 * beside the bracket markup.
 */
const EVERY_RUN = JSON.stringify([
  run(1, "第二遍看才发现，他每次说谎都会先摸一下袖口[emoji=1f62e]😭\r\n"),
  run(4, "山河旧事", { cbid: "10487067" }),
  run(1, "里的灯笼也是这样 [fn=1][emoji=1f44d-1f3fc] <b>不是标签</b> C:\\read"),
  emoticon("100201", 72),
  emoticon("100102", 144),
]);
/**
 * The last sentence is repeated four times to make the text long enough for limits of one, two and
 * three lines; the short text beside it shows the case with nothing to cut.
 */
const LONG = `这一章的伏笔埋得太深，我翻回第三章才看懂灯笼为什么是灭的。[emoji=1f923]${"求求了，给配角一个好结局吧，他真的太苦了。".repeat(4)}`;
/**
 * Each size builds a class name such as size12, so a new size also needs its class in the CSS
 * module; otherwise the className is undefined.
 */
const SIZES = [12, 14, 16, 20];

export default function RichTexts() {
  const see = () => Toast.show("看看");
  return (
    <>
      <Sample title="ExtendedRichText">
        <ExtendedRichText text={EVERY_RUN} imageMaxWidth={72} bookColor="var(--primary1)" onTapBook={see} />
      </Sample>
      <Sample title="LeadingTextSpan, TrailingTextSpan">
        <ExtendedRichText
          text="原来最温柔的告白，是“路上小心”。"
          leading={<LeadingTextSpan userName="林小满" onTap={see} />}
          trailing={<TrailingTextSpan />}
        />
      </Sample>
      <Sample title="maxLines">
        <ExtendedRichText text={LONG} maxLines={1} />
        <ExtendedRichText text={LONG} maxLines={2} trailing={<TrailingTextSpan />} />
        <ExtendedRichText text={LONG} maxLines={3} overflow={<DetailTextSpan />} />
        <ExtendedRichText text="短的不用展开。" maxLines={3} overflow={<DetailTextSpan />} />
      </Sample>
      <Sample title="Emoji">
        {SIZES.map((size) => (
          <p key={size} className={css[`size${size}`]}>
            <ExtendedRichText text={`${size}号${Emoji.emojis.slice(7, 14).join("")}字`} />
          </p>
        ))}
        <p className={css.all}>
          <ExtendedRichText text={Emoji.emojis.join("")} />
        </p>
      </Sample>
    </>
  );
}
