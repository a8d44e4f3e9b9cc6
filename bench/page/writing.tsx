import { useEffect } from "react";
import { Emoji } from "#components/rich_text/emoji.ts";
import { UgcInputer, useUgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { UgcInputerCounter } from "#components/ugc_inputer/ugc_inputer_counter.tsx";
import { UgcInputerEditor } from "#components/ugc_inputer/ugc_inputer_editor.tsx";
import { UgcInputerSubmitter } from "#components/ugc_inputer/ugc_inputer_submitter.tsx";
import { UgcInputerValidator } from "#components/ugc_inputer/ugc_inputer_validator.ts";
import { showPage } from "./show_page.tsx";
import css from "./writing.module.css";

const LENGTH = 20_000;
const WORDS = "求求了给配角一个好结局吧他真的太苦";
const EMOJI_IN_A_LINE = 5;
/** A long post: 1,000 emoji, each behind 19 characters, in lines of a hundred. */
const POST = Array.from({ length: 1000 }, (_, i) => {
  const end = (i + 1) % EMOJI_IN_A_LINE ? "，" : "\n";
  return `${WORDS}。${Emoji.emojis[i % Emoji.emojis.length]}${end}`;
}).join("");

function Post() {
  const inputer = useUgcInputer();
  useEffect(() => inputer.draft.change({ text: POST }), [inputer]);
  return null;
}

/** The editor of posts with all that follows its text. */
export const showEditor = () =>
  showPage(
    <div className={css.editor}>
      <UgcInputer>
        <UgcInputerSubmitter label="下一步" validators={[UgcInputerValidator.text()]} onSubmit={() => {}} />
        <UgcInputerEditor hintText="" minLength={1} maxLength={LENGTH} />
        <UgcInputerCounter />
        <Post />
      </UgcInputer>
    </div>,
    "[contenteditable] img",
  );

const plainLine = `${"字".repeat(LENGTH / 200 - 1)}\n`;
/** A plain field with as many characters in as many lines. */
export const showField = () =>
  showPage(<textarea defaultValue={plainLine.repeat(200)} className={css.field} />, "textarea");
