/*
 * Answers a posted form with a complete HTML page that shows the feedback so far and a form for
 * more. The fields that came with the request travel on as hidden inputs, so the next post carries
 * the same reader details. Messages live in one array in memory, newest first, which all boards
 * share and which starts again from the two samples when the service restarts.
 */
import type { Feature } from "../feature.ts";

/** Boards that let nobody in without their key. */
const KEYS: Record<string, string> = { 34758: "kPtD5820" };

const said = [
  { name: "半夏", words: "希望书架可以按作者排序。" },
  { name: "柚子茶", words: "夜间模式很舒服，谢谢！" },
];

/**
 * Turns the characters that matter in HTML text and attributes into numeric references: `<`
 * becomes `&#60;`. One pass handles them all, so the ampersands it adds are not escaped again.
 */
const quoted = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
const LOOK = `
  * { box-sizing: border-box }
  body { margin: 0; padding: 16px; background: #f7f6f7; color: #111; font: 15px/1.6 sans-serif }
  h1 { margin: 0 0 4px; font-size: 20px } h2 { margin: 0; font-size: 14px } p { margin: 0 } small { color: #78757a }
  article, form { margin-top: 12px; padding: 12px 16px; border-radius: 8px; background: #fff }
  textarea, input { display: block; width: 100%; margin: 8px 0; padding: 8px; border: 1px solid #ddd; border-radius: 6px; font: inherit }
  button { width: 100%; padding: 8px; border: 0; border-radius: 20px; background: #ff6188; color: #fff; font: inherit }`;
/** Sends what is written without a new page: the way back from one would lead to this one, and could send it again. */
const SENDING = `
  document.onsubmit = async (event) => {
    event.preventDefault();
    const answer = await fetch("", { method: "post", body: new URLSearchParams(new FormData(event.target)) });
    document.documentElement.innerHTML = await answer.text();
  }`;
/**
 * Scripts inserted through innerHTML do not run. After an answer has replaced the content, the
 * handler set by the first page therefore goes on serving the new form, which works because it
 * hangs on the document and not on the form.
 */
const page = (content: string) =>
  new Response(
    `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>吐个槽</title><style>${LOOK}</style><script>${SENDING}</script>${content}</html>`,
    { headers: { "content-type": "text/html; charset=utf-8" } },
  );

/** The site on which readers tell the makers what they think: one board for each product. */
export default {
  "POST /feedback/product/:id": ({ query, body }) => {
    // The message is split off so that it does not return as a hidden field. The rest does, the
    // key included, so a later post passes the check below again.
    const { words = "", ...reader } = Object.fromEntries(new URLSearchParams(String(body)));
    const key = KEYS[query.id!];
    if (key && reader.privateKey !== key) return page("<h1>这个版块需要密钥</h1>");
    const name = reader.nickname || "游客";
    // A post without words only opens the page and adds nothing.
    if (words) said.unshift({ name, words });
    const hidden = Object.entries(reader).map(
      ([name, value]) => `<input type="hidden" name="${quoted(name)}" value="${quoted(value)}">`,
    );
    // Names and words are stored as they were sent and escaped here, as they are written into the
    // page.
    return page(`
      <h1>想对我们说什么？</h1><small>${words ? "已收到，谢谢你！" : `你好，${quoted(name)}`}</small>
      <form method="post">
        ${hidden.join("")}
        <textarea name="words" rows="4" required aria-label="反馈" placeholder="遇到了什么问题，或者有什么建议"></textarea>
        <button>发表</button>
      </form>
      ${said.map(({ name, words }) => `<article><h2>${quoted(name)}</h2><p>${quoted(words)}</p></article>`).join("")}`);
  },
} satisfies Feature;
