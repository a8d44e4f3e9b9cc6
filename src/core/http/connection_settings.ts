import { hibridge } from "#core/channels/channels.ts";
import { isDebugBuild } from "#core/channels/debug_build.ts";
import { flag, text } from "#core/model/decode.ts";
import { isMap } from "#core/model/field.ts";
import { HiveDebugKeys, HiveDebugTtpWsKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { base64Of } from "#packages/kt_foundation/base64.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { type HttpClient, HttpError, type HttpRequest, type Step } from "./client.ts";
import { hostAdapter, isRaw } from "./host_adapter.ts";
import { unexpectCodeInterceptor, unheard } from "./interceptors.ts";
import { readAnswer, writeJson } from "./json.ts";
import { requestAddress } from "./request_address.ts";

/** The Base64 of a body's bytes. A form does not fit into an address. */
function encodeBody(body: unknown = {}) {
  if (typeof body !== "string" && isRaw(body)) throw new TypeError("This body cannot go through the host.");
  return base64Of(typeof body === "string" ? body : writeJson(body));
}

async function askHost(request: HttpRequest) {
  const url = requestAddress(request);
  const data = encodeBody(request.body);
  const found = await hibridge.ask("/native/request", text, { url, method: request.method, data });
  const answer = { request, headers: {}, data: found && readAnswer(found) };
  // An app that tells an error page's text as well: without the status it would look like a success, such as a purchase.
  if (request.countsTwice && isMap(answer.data) && answer.data.code == null)
    throw new TypeError("The answer has no code.");
  return unexpectCodeInterceptor.answer(answer) ?? answer;
}

/** Lets the host do the whole request: it adds headers and cookies of its own. */
const routingInterceptor: Step = {
  async request(request) {
    const ending = await askHost(request).catch((error) => new HttpError(request, error));
    return unheard(request) ?? ending; // no step for answers follows
  },
};

/** On some Android phones the host says that the module's way to the service is broken, and takes over. */
export async function configSSLCrashPrevention(client: HttpClient) {
  if (!device.isAndroid) return;
  if (await hibridge.ask("/native/SSLCrash", flag)) client.steps.push(routingInterceptor);
}

/**
 * What a developer has chosen in the console: a capture proxy for all requests, a socket for log lines. In a released app it
 * would hand a reader's key to whoever has talked them into it.
 */
export async function configDebugProxy(client: HttpClient) {
  const box = await HiveManager.debugBox;
  const [isProxyOpen, isWsOpen] = [HiveDebugKeys.isProxyOpen, HiveDebugTtpWsKeys.isWsOpen].map(
    (key) => box.getIfReady(key) === true,
  );
  if (!(isProxyOpen || isWsOpen) || !(await isDebugBuild())) return;
  if (isProxyOpen) {
    client.adapter = hostAdapter(box.getIfReady(HiveDebugKeys.proxy, text.or(HiveDebugKeys.defaultProxy)));
    ZqLogger.debug("初始化proxy完成.");
  }
  if (isWsOpen) {
    const channel = new WebSocket(box.getIfReady(HiveDebugTtpWsKeys.proxy, text.or(HiveDebugTtpWsKeys.defaultProxy)));
    channel.onopen = () => channel.send("data");
    ZqLogger.debug("初始化ttp ws完成.");
  }
}
