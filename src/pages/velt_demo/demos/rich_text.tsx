import { observer } from "mobx-react-lite";
import { emoticonStore } from "#components/keyboard/emoticon_store.ts";
import { Page } from "#components/page/page.tsx";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { LeadingTextSpan, TrailingTextSpan } from "#components/rich_text/text_span.tsx";
import { UgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { UgcInputerEditor } from "#components/ugc_inputer/ugc_inputer_editor.tsx";
import { Draft } from "#core/draft/draft.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { emoticon, run } from "../services/sample_text.ts";
import css from "./rich_text.module.css";

/** Of both editors, and still there when the page opens again. */
const draft = new Draft({ load: async () => ({}), save: async () => {} });

const NEWS = "记者从图书馆了解到，今年借阅次数最多的仍是小说，读者排队等候的时间比去年长了一倍[fn=11]";
const TEXT = JSON.stringify([
  run(1, NEWS),
  emoticon("100201", 36),
  run(1, `${NEWS}[fn=13]`),
  emoticon("100202", 36),
  run(1, NEWS),
  emoticon("100102", 72),
  run(1, NEWS),
]);

/** Shows the markup as it is kept. */
const PlainEditor = observer(() => (
  <textarea
    className={css.plain}
    aria-label="原文"
    rows={2}
    value={draft.written.text}
    onChange={({ target }) => draft.change({ text: target.value })}
  />
));

/** Puts the reader's emoticons into the keyboard, which else has none before it opens. */
function addEmoticons() {
  Toast.show("添加表情包成功(此页面仅开发模式可见)");
  if (!emoticonStore.packs.length) void emoticonStore.load();
}

/** What is written, with its markup and without it, and how texts end that don't fit. */
export default function RichText() {
  return (
    <Page title="RichText Demo">
      <div className={css.rows}>
        <PlainEditor />
        <div>
          <UgcInputer draft={draft}>
            <UgcInputerEditor hintText="富文本" minLength={0} maxLength={20_000} />
          </UgcInputer>
        </div>
        {[3, 4, 5, 6].map((lines) => (
          <div key={lines} className={css.text}>
            <ExtendedRichText
              text={TEXT}
              maxLines={lines}
              leading={
                <LeadingTextSpan userName="13800138000" onTap={() => ZqLogger.debug("Reply target been pressed")} />
              }
              trailing={<TrailingTextSpan />}
            />
          </div>
        ))}
      </div>
      <button type="button" className={css.add} aria-label="添加表情包" onClick={addEmoticons}>
        +
      </button>
    </Page>
  );
}
