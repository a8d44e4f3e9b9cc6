import { type CSSProperties, type MouseEvent, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { AnonymousCheckbox } from "#components/ugc_inputer/anonymous_checkbox.tsx";
import { UgcInputer, useUgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { UgcInputerCounter } from "#components/ugc_inputer/ugc_inputer_counter.tsx";
import { UgcInputerEditor } from "#components/ugc_inputer/ugc_inputer_editor.tsx";
import { decoratePicker, emojiPicker } from "#components/ugc_inputer/ugc_inputer_pickers.tsx";
import { UgcInputerQuote } from "#components/ugc_inputer/ugc_inputer_quote.tsx";
import { UgcInputerSubmitter } from "#components/ugc_inputer/ugc_inputer_submitter.tsx";
import { UgcInputerToolbar } from "#components/ugc_inputer/ugc_inputer_toolbar.tsx";
import { UgcInputerValidator } from "#components/ugc_inputer/ugc_inputer_validator.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import type { InputSheetController, SelectedDecorate } from "#core/modal/input_sheet_controller.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./input_sheet.module.css";

const TEXT = [UgcInputerValidator.text()];
const TEXT_WITH_EMOJI = [...TEXT, UgcInputerValidator.emoji(), UgcInputerValidator.emoticon()];

interface InputSheetProps {
  controller: InputSheetController;
}

/** Buttons beside the text leave the focus in it, and so the keyboard up. */
function keepFocus(event: MouseEvent) {
  if (!(event.target as Element).closest("input, textarea, [contenteditable]")) event.preventDefault();
}

/** The sheet in which readers write comments, answers and names. `Modal.inputSheet` opens it. */
export const InputSheet = ({ controller }: InputSheetProps) => (
  <div
    className={css.sheet}
    style={{ "--offset": `${controller.fields.topOffset}px` } as CSSProperties}
    role="dialog"
    aria-modal="true"
    aria-label={controller.fields.title}
    onMouseDown={keepFocus}
  >
    <UgcInputer draft={controller.fields.draft}>
      <Content controller={controller} />
    </UgcInputer>
  </div>
);

function Content({ controller }: InputSheetProps) {
  const sheet = usePageContext();
  const inputer = useUgcInputer();
  const { draft } = inputer;
  const { title, placeholder, tip, quote, isAnonymous, enableEmoji, enableDecorate, ...fields } = controller.fields;
  const decorate = useRef<SelectedDecorate>(undefined);
  const [pickers] = useState(() => [
    ...(enableEmoji ? [emojiPicker] : []),
    ...(enableDecorate ? [decoratePicker((selected) => (decorate.current = selected))] : []),
  ]);
  const publish = (text: string) => {
    const send = async () => {
      if (!draft.place) inputer.field?.blur(); // what is typed from now on would go with the sheet
      const result = await fields.onSubmit(text, { decorate: decorate.current });
      if (result !== false) sheet.close(result);
      return result;
    };
    controller.publishing = draft.send(send).catch(defaultOnError);
    return controller.publishing;
  };
  return (
    <>
      <div className={css.header}>
        <button type="button" className={css.cancel} onClick={() => sheet.goBack()}>
          取消
        </button>
        <h2 className={css.title}>{title}</h2>
        <UgcInputerSubmitter label="发表" validators={enableEmoji ? TEXT_WITH_EMOJI : TEXT} onSubmit={publish} />
      </div>
      <UgcInputerEditor
        hintText={placeholder}
        minLength={fields.minLength}
        maxLength={fields.maxLength}
        isOneLine={fields.isOneLine}
      />
      <UgcInputerCounter tip={tip} />
      {quote && <UgcInputerQuote text={quote} />}
      {fields.materialBuilder && <Material controller={controller}>{fields.materialBuilder(controller)}</Material>}
      <UgcInputerToolbar
        pickers={pickers}
        checkboxes={isAnonymous !== undefined && <AnonymousCheckbox isAtFirst={isAnonymous} />}
      />
    </>
  );
}

/** The caller's own section, which may let the text be empty. */
function Material({ controller, children }: InputSheetProps & { children: ReactNode }) {
  const inputer = useUgcInputer();
  useLayoutEffect(() => {
    const toggleEmpty = (isAllowed: boolean) => inputer.setAllowEmpty(isAllowed);
    controller.onToggleEmpty = toggleEmpty;
    return () => {
      if (controller.onToggleEmpty === toggleEmpty) controller.onToggleEmpty = undefined;
    };
  }, [controller, inputer]);
  return children;
}
