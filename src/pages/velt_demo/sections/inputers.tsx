import { useState } from "react";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { UgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { AddBookAction } from "#components/ugc_inputer/ugc_inputer_action.tsx";
import { UgcInputerCounter } from "#components/ugc_inputer/ugc_inputer_counter.tsx";
import { UgcInputerEditor } from "#components/ugc_inputer/ugc_inputer_editor.tsx";
import { emojiPicker } from "#components/ugc_inputer/ugc_inputer_pickers.tsx";
import { UgcInputerSubmitter } from "#components/ugc_inputer/ugc_inputer_submitter.tsx";
import { UgcInputerToolbar } from "#components/ugc_inputer/ugc_inputer_toolbar.tsx";
import { UgcInputerValidator } from "#components/ugc_inputer/ugc_inputer_validator.ts";
import { InputSheetController, type SelectedDecorate } from "#core/modal/input_sheet_controller.ts";
import { Modal } from "#core/modal/modal.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { DemoPage } from "../components/demo_page.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./inputers.module.css";

const BOOKS = 15;
const VALIDATORS = [
  UgcInputerValidator.text(),
  UgcInputerValidator.emoji(),
  UgcInputerValidator.emoticon(),
  UgcInputerValidator.book(BOOKS),
];

/** As the pages for posts have it. */
function PostEditor() {
  const [sent, setSent] = useState<string>();
  if (sent) return <ExtendedRichText text={sent} imageMaxWidth={72} bookColor="var(--primary1)" />;
  return (
    <div className={css.editor}>
      <UgcInputer>
        <UgcInputerSubmitter
          label="下一步"
          validators={VALIDATORS}
          onSubmit={(text) => setSent(RichTextUtils.encode(text))}
        />
        <UgcInputerEditor hintText="说说你在看的书" minLength={1} maxLength={20_000} />
        <UgcInputerCounter />
        <UgcInputerToolbar pickers={[emojiPicker]} actions={<AddBookAction most={BOOKS} />} />
      </UgcInputer>
    </div>
  );
}

export default function Inputers() {
  const context = usePageContext();
  const [sent, setSent] = useState("");
  const [decorate, setDecorate] = useState<SelectedDecorate>();
  const write = () =>
    void Modal.inputSheet(
      context,
      new InputSheetController({
        title: "发表评论",
        placeholder: "写下你的想法",
        minLength: 5,
        maxLength: 500,
        topOffset: 44,
        quote: "这一章的伏笔埋得太深，我翻回第三章才看懂灯笼为什么是灭的。",
        enableEmoji: true,
        enableDecorate: true,
        isAnonymous: false,
        onSubmit: (text, options) => {
          setSent(RichTextUtils.encode(text));
          setDecorate(options.decorate);
        },
      }),
    );
  return (
    <>
      <Sample title="Modal.inputSheet, enableEmoji, enableDecorate">
        <DemoButton label="写评论" onTap={write} />
        <ExtendedRichText text={sent} imageMaxWidth={72} />
        {decorate && `装扮：${decorate.id || "无"}，${decorate.operationType}`}
      </Sample>
      <Sample title="UgcInputer">
        <DemoPage title="写帖子">
          <PostEditor />
        </DemoPage>
      </Sample>
    </>
  );
}
