import { FEEDBACK_SITE } from "#core/http/addresses.ts";

const quoted = (value: string) => value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

export interface FeedbackUser {
  userId: string;
  nickName: string;
  headImage: string;
}

/** A document that tells the feedback's site who the reader is, and goes there at once. */
export function startDocument(productId: string, { userId, nickName, headImage }: FeedbackUser, privateKey?: string) {
  const fields = { openid: userId, nickname: nickName, avatar: headImage, ...(privateKey && { privateKey }) };
  const inputs = Object.entries(fields).map(
    ([name, value]) => `<input type="hidden" name="${name}" value="${quoted(value)}">`,
  );
  const target = quoted(`${FEEDBACK_SITE}/product/${encodeURIComponent(productId)}`);
  const page = `<!DOCTYPE html><meta charset="utf-8"><body onload="document.forms[0].submit()"><form id="f" name="f" method="POST" action="${target}">${inputs.join("")}</form>`;
  const bytes = new TextEncoder().encode(page);
  return `data:text/html;charset=utf-8;base64,${btoa(String.fromCharCode(...bytes))}`;
}
