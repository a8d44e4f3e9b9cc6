import { Book } from "#components/rich_text/book.ts";
import { Emoji } from "#components/rich_text/emoji.ts";
import { type Run, readRuns } from "#components/rich_text/runs.ts";
import { asset } from "#core/asset.ts";
import css from "./ugc_inputer.module.css";

const isLine = (node: Node | null) => node !== null && /^(DIV|P|LI)$/.test(node.nodeName);

/** The markup of what a reader has written. The browser keeps each line as an element of its own. */
export function readText(place: Node): string {
  let text = "";
  let wasLine = false;
  // As plain as can be: it runs at each press of a key, over thousands of nodes.
  for (let node = place.firstChild; node; node = node.nextSibling) {
    if (node.nodeType === Node.TEXT_NODE) {
      text += wasLine ? `\n${node.nodeValue}` : node.nodeValue;
      wasLine = false;
      continue;
    }
    const line = isLine(node);
    if (node.previousSibling && (line || wasLine)) text += "\n";
    wasLine = line;
    const markup = (node as Element).getAttribute("data-markup");
    if (markup) text += markup;
    // A <br> at the end of a line only holds it open.
    else if (node.nodeName === "BR") text += node.nextSibling && !isLine(node.nextSibling) ? "\n" : "";
    else text += readText(node);
  }
  return text;
}

function draw(run: Exclude<Run, string>) {
  if (run instanceof Book) {
    const book = document.createElement("input"); // one piece for the caret, as a picture is, but with the page's font
    book.type = "button";
    book.tabIndex = -1;
    book.className = css.book!;
    book.setAttribute("value", run.title);
    return book;
  }
  const picture = document.createElement("img");
  const isEmoji = run instanceof Emoji;
  picture.className = isEmoji ? css.emoji! : css.img!;
  picture.src = isEmoji ? asset(run.asset) : `${run.url}?imageMogr2/format/webp`;
  picture.alt = isEmoji ? run.desc : run.alt;
  return picture;
}

/** One line of markup as the editor shows it. */
function drawLine(markup: string) {
  const line = document.createElement("div");
  for (const run of readRuns(markup, { isEditing: true })) {
    if (typeof run === "string") line.append(run);
    else {
      const piece = draw(run);
      piece.dataset.markup = `${run}`;
      line.append(piece);
    }
  }
  if (!line.firstChild) line.append(document.createElement("br"));
  return line;
}

const drawLines = (markup: string) => markup.split(/\r?\n/).map(drawLine);

/** Shows another text, with the caret at its end. What was there can't be brought back. */
export function writeText(field: HTMLElement, markup: string) {
  field.replaceChildren(...(markup ? drawLines(markup) : []));
  if (field !== document.activeElement) return;
  getSelection()?.selectAllChildren(field);
  getSelection()?.collapseToEnd();
}

/** Puts markup in the place of what is selected, as if it was typed: it can be undone. */
export function insertText(markup: string) {
  const lines = drawLines(markup);
  const html = lines.length > 1 ? lines.map((line) => line.outerHTML).join("") : lines[0]!.innerHTML;
  document.execCommand("insertHTML", false, html);
}

/** The same while another page covers the field, which can't have the focus then. Gives where the caret is to be. */
export function insertUnseen(field: HTMLElement, caret: Range | undefined, markup: string) {
  const range = caret && field.contains(caret.startContainer) ? caret : document.createRange();
  if (range !== caret) {
    range.selectNodeContents(field);
    range.collapse();
  }
  const pieces = document.createDocumentFragment();
  pieces.append(...drawLine(markup).childNodes);
  range.deleteContents();
  range.insertNode(pieces);
  range.collapse();
  field.dispatchEvent(new InputEvent("input", { bubbles: true }));
  return range;
}
