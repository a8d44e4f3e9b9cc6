/** The Base64 of a text's bytes. */
export const base64Of = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(""));

/** A page of our own as an address that a web view can open. */
export const documentAddress = (html: string) => `data:text/html;charset=utf-8;base64,${base64Of(html)}`;
