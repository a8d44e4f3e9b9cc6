import { forgetWithReader } from "#core/user/reader.ts";
import { connectivity } from "#platform/connectivity.ts";
import { HttpClient } from "./client.ts";
import { configDebugProxy, configSSLCrashPrevention } from "./connection_settings.ts";
import { hostAdapter } from "./host_adapter.ts";
import {
  baseUrlInterceptor,
  connectInterceptor,
  cookieInterceptor,
  deviceInfoInterceptor,
  readerInterceptor,
  senderInterceptor,
  timeoutInterceptor,
  unexpectCodeInterceptor,
  userInfoInterceptor,
} from "./interceptors.ts";
import { monitorInterceptor } from "./monitor/monitor_interceptor.ts";
import { ReportDevice } from "./report_device.ts";

/** Owns the one HTTP client, with its interceptors, through which every feature talks to the service. */
export class DioManager {
  readonly client = new HttpClient(hostAdapter());
  readonly reportDevice = new ReportDevice(this.client);

  constructor() {
    this.client.steps.push(
      baseUrlInterceptor,
      connectInterceptor,
      timeoutInterceptor,
      readerInterceptor,
      deviceInfoInterceptor,
      userInfoInterceptor(this.reportDevice),
      cookieInterceptor,
      senderInterceptor,
      monitorInterceptor,
      unexpectCodeInterceptor,
    );
  }

  /** Applies what the host and a developer have set for this phone. Requests made meanwhile go the normal way. */
  configure() {
    void configSSLCrashPrevention(this.client);
    void configDebugProxy(this.client);
  }

  /** There is no network of any kind. */
  static get isOffline() {
    return connectivity() === "none";
  }
}

export const dioManager = new DioManager();
forgetWithReader(() => dioManager.reportDevice.resetDeviceInfo());
