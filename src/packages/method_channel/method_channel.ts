import { hostLink } from "#platform/host_port.ts";

/** A named channel to the host, with methods in both directions. */
export class MethodChannel {
  constructor(readonly name: string) {}

  /** Fails with `NoHandlerError` when the host does not know the channel. */
  invoke<T = unknown>(method: string, data?: unknown, signal?: AbortSignal): Promise<T> {
    return hostLink.call(this.name, method, data, signal);
  }

  /** Answers the host's calls on this channel. */
  handle(handler: (method: string, data: any) => unknown) {
    hostLink.handle(this.name, handler);
  }
}
