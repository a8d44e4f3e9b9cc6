import { FEEDBACK_SITE } from "#core/http/addresses.ts";
import { documentAddress } from "#packages/kt_foundation/base64.ts";

const quoted = (value: string) => value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

interface FeedbackUser {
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
  return documentAddress(
    `<!DOCTYPE html><meta charset="utf-8"><body onload="document.forms[0].submit()"><form id="f" name="f" method="POST" action="${target}">${inputs.join("")}</form>`,
  );
}
