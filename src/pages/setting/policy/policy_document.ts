/// <reference types="vite/client" />
import { ACCOUNT_SITE } from "#core/http/addresses.ts";
import { FORMER_POLICY_DATE, POLICY_DATE } from "../services/policy_badge.ts";
import policy from "./privacy_policy.txt?raw";

const TITLE = "墨柚读书用户个人信息保护及隐私政策协议";

const STYLE = `
body, h1, h2, h3, h4, h5, p { margin: 0; padding: 0; }
body {
  padding: 10px 16px 60px;
  color: #1A1A1A;
  font-family: "PingFangSC-Regular", "HelveticaNeue-Light", "Helvetica Neue Light", "Microsoft YaHei", sans-serif;
  -webkit-font-smoothing: antialiased;
  text-align: left;
}
h1 { margin-bottom: 10px; font-size: 20px; font-weight: 700; text-align: center; }
h2 { font-size: 16px; font-weight: 500; text-align: center; }
h3 { margin: 20px 0 10px; font-size: 16px; font-weight: 700; }
h4, h5 { margin: 10px 0; font-size: 14px; }
p { margin-bottom: 10px; font-size: 14px; line-height: 1.8; word-break: break-all; }
a { color: inherit; }
`;

const digits = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0"));
const inWords = (date: Date) => {
  const [year, month, day] = digits(date);
  return `${year}年${month}月${day}日`;
};

/** One line of the text: "# " and more before a heading, "**" around what matters, "[words](#heading)" to lead there. */
function paragraph(line: string) {
  const [, marks = "", text = ""] = /^(#*)\s*(.*)$/.exec(line)!;
  const tag = marks ? `h${marks.length + 2}` : "p";
  const content = text
    .replace(/\*\*(.+?)\*\*/g, "<strong>$1</strong>")
    .replace(/\[(.+?)\]\((.+?)\)/g, '<a href="$2">$1</a>');
  return `<${tag}${marks === "#" ? ` id="${text}"` : ""}>${content}</${tag}>`;
}

/**
 * The privacy policy as a page of its own. What it says of these pages is true of them: keep it so. What it says of the app
 * and the company, such as the kits and how long things are kept, is theirs to confirm before readers get it.
 */
export function policyDocument() {
  const date = inWords(POLICY_DATE);
  const former = `${ACCOUNT_SITE}/privacy_policy.html?date=${digits(FORMER_POLICY_DATE).join("")}`;
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<meta http-equiv="X-UA-Compatible" content="ie=edge">
<title>${TITLE}</title>
<style>${STYLE}</style>
</head>
<body lang="zh-CN">
<h1>${TITLE}</h1>
<h2>生效日期：2021年08月31日</h2>
<h2>发布日期：2019年06月28日</h2>
<h2>更新日期：${date}</h2>
${policy.split("\n").filter(Boolean).map(paragraph).join("\n")}
<p><strong>注：本用户协议版本更新日期为${date}，点击查看旧版本<a href="${former}">《隐私政策》</a></strong></p>
</body>
</html>`;
}
