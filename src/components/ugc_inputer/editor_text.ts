import { Emoji } from "#components/rich_text/emoji.ts";
import { Img } from "#components/rich_text/img.ts";
import { NamedBook } from "#components/rich_text/named_book.ts";
import { type Run, readRuns } from "#components/rich_text/runs.ts";
import { asset } from "#core/asset.ts";
import { isOwnAddress } from "#core/http/own_address.ts";
import css from "./ugc_inputer.module.css";

/** Stands for a bracket that was typed, until the whole text is read. */
const TYPED = "\uE000";
const TYPED_ELEMENT = new RegExp(`${TYPED}(?=(?:emoji|img|book)=)`, "g");

const isLine = (node: Node | null) => node !== null && /^(DIV|P|LI)$/.test(node.nodeName);

function read(place: Node) {
  let text = "";
  let wasLine = false;
  // As plain as can be: it runs at each press of a key, over thousands of nodes.
  for (let node = place.firstChild; node; node = node.nextSibling) {
    if (node.nodeType === Node.TEXT_NODE) {
      const words = node.nodeValue!.replaceAll("[", TYPED);
      text += wasLine ? `\n${words}` : words;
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
    else text += read(node);
  }
  return text;
}

/** Typed words stay words: nobody makes a picture or a link by writing as the markup does. */
const keepWords = (text: string) => text.replace(TYPED_ELEMENT, "［").replaceAll(TYPED, "[");

/** The markup of what a reader has written. The browser keeps each line as an element of its own. */
export const readMarkup = (place: Node) => keepWords(read(place));

function draw(run: Exclude<Run, string>) {
  if (run instanceof NamedBook) {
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
    else if (!(run instanceof Img) || isOwnAddress(run.url)) {
      const piece = draw(run);
      piece.dataset.markup = `${run}`;
      line.append(piece);
    }
  }
  if (!line.firstChild) line.append(document.createElement("br"));
  return line;
}

const drawLines = (markup: string) => markup.split(/\r?\n/).map(drawLine);

/** Scrolls the field to what stands before the caret. Browsers do so only for what is typed. */
export function showCaret() {
  const selection = getSelection();
  if (!selection?.rangeCount) return;
  const place = selection.getRangeAt(0).cloneRange();
  const { endContainer, endOffset } = place;
  const box = endContainer instanceof Element ? endContainer : endContainer.parentElement;
  const field = box?.closest("[role=textbox]");
  if (!field) return;
  if (endOffset) place.setStart(endContainer, endOffset - 1);
  else place.selectNode(endContainer); // a line that has just begun
  const [seen, { top, bottom }] = [field.getBoundingClientRect(), place.getBoundingClientRect()];
  field.scrollTop += Math.max(bottom - seen.bottom, 0) || Math.min(top - seen.top, 0);
}

/** Shows another text than before, with the caret at its end. What was there can't be brought back. */
export function writeText(field: HTMLElement, markup: string, before: string) {
  // An earlier text has come: an input method may be at work on what follows it.
  if (before && markup.endsWith(`\n${before}`)) return field.prepend(...drawLines(markup.slice(0, -before.length - 1)));
  field.replaceChildren(...(markup ? drawLines(markup) : []));
  if (field !== document.activeElement) return;
  // Within the last line: behind it, an input method would leave its first letter there.
  getSelection()?.selectAllChildren(field.lastChild ?? field);
  getSelection()?.collapseToEnd();
  showCaret();
}

/** Puts markup in the place of what is selected, as if it was typed: it can be undone. */
export function insertText(markup: string) {
  const lines = drawLines(markup);
  const html = lines.length > 1 ? lines.map((line) => line.outerHTML).join("") : lines[0]!.innerHTML;
  document.execCommand("insertHTML", false, html);
  showCaret();
}

/** The same for words from elsewhere. */
export const insertWords = (words: string) => insertText(keepWords(words.replaceAll("[", TYPED)));
