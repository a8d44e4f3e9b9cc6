/*
 * Loads the module in an iframe and answers each HELLO of its page with a new message channel: one
 * end stays here with a PortLink, the other goes to the frame with the start data.
 */
import { HELLO, HOST, type HostStart } from "../../wire/host_start.ts";
import { PortLink } from "../../wire/port_link.ts";

const address = new URLSearchParams(location.search);
const page = `${address.get("page") ?? "/_main"}?addr=1`;
const start: HostStart = {
  platform: address.get("platform") === "android" ? "android" : "ios",
  pages: [page],
  current: page,
};

const frame = document.createElement("iframe");
frame.src = "./module/index.html";
let port: MessagePort | undefined;
// Listening starts before the frame is appended, so its first HELLO cannot be missed.
addEventListener("message", ({ data, source }) => {
  if (source !== frame.contentWindow || data?.type !== HELLO) return;
  port?.close(); // of the page before the reload
  const ends = new MessageChannel();
  port = ends.port1;
  new PortLink().connect(port);
  frame.contentWindow!.postMessage({ type: HOST, start }, "/", [ends.port2]);
});
document.body.append(frame);
