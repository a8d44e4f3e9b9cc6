import { reaction } from "mobx";
import { type ClipboardEvent, type FormEvent, useLayoutEffect, useRef } from "react";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { insertText, readText, writeText } from "./editor_text.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

/** What the module itself copies has its emoji, pictures and books in this form too. */
const MARKUP = "text/x-velt-markup";

interface UgcInputerEditorProps {
  hintText: string;
  minLength: number;
  maxLength: number;
}

function copy(event: ClipboardEvent) {
  event.preventDefault();
  const markup = readText(getSelection()!.getRangeAt(0).cloneContents());
  event.clipboardData.setData("text/plain", RichTextUtils.build(markup).content);
  event.clipboardData.setData(MARKUP, markup);
}

function cut(event: ClipboardEvent) {
  copy(event);
  document.execCommand("delete");
}

/** Takes the words alone, whatever they looked like. */
function paste(event: ClipboardEvent) {
  event.preventDefault();
  insertText(event.clipboardData.getData(MARKUP) || event.clipboardData.getData("text/plain"));
}

/** Puts the caret behind a tapped picture. */
function tap({ target }: MouseEvent) {
  if (target instanceof HTMLImageElement) getSelection()?.collapse(target.parentNode, indexOf(target) + 1);
}
const indexOf = (node: ChildNode) => [...node.parentNode!.childNodes].indexOf(node);

/** No bold words, and no files. */
function refuse(event: InputEvent) {
  if (/^(format|insertFromDrop)/.test(event.inputType)) event.preventDefault();
}

/** The field. It takes the focus as soon as it is there. React draws nothing into it: it is the reader's own. */
export function UgcInputerEditor({ hintText, minLength, maxLength }: UgcInputerEditorProps) {
  const inputer = useUgcInputer();
  const field = useRef<HTMLDivElement>(null);
  /** What stands in the field. */
  const written = useRef("");
  useLayoutEffect(() => inputer.setLimits(minLength, maxLength), [inputer, minLength, maxLength]);
  useLayoutEffect(() => {
    const box = field.current!;
    inputer.field = box;
    inputer.focus();
    box.addEventListener("beforeinput", refuse);
    box.addEventListener("click", tap);
    return reaction(
      () => inputer.text,
      (text) => {
        box.classList.toggle(css.empty!, !text);
        if (text !== written.current) writeText(box, text);
        written.current = text;
      },
      { fireImmediately: true },
    );
  }, [inputer]);
  const write = ({ currentTarget }: FormEvent<HTMLElement>) => {
    currentTarget.classList.remove(css.empty!);
    inputer.noteTyping(() => {
      written.current = readText(currentTarget);
      currentTarget.classList.toggle(css.empty!, !written.current);
      return written.current;
    });
  };
  return (
    <ExtendedFocusNode field={field}>
      {/* biome-ignore lint/a11y/useSemanticElements: no other field can hold pictures */}
      <div
        ref={field}
        className={css.editor}
        contentEditable
        role="textbox"
        tabIndex={0}
        aria-multiline
        aria-label={hintText}
        onInput={write}
        onBlur={() => inputer.saveCaret()}
        onFocus={() => inputer.restoreCaret()}
        onCopy={copy}
        onCut={cut}
        onPaste={paste}
      />
    </ExtendedFocusNode>
  );
}
