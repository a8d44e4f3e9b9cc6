import { hostLink } from "#platform/host_port.ts";
import type { AnswerOf, AppChannels, DataOf, ModuleChannels, Said } from "#wire/contract.ts";
import { SilenceError } from "#wire/port_link.ts";
import { type DecoderOf, decode } from "./decoder.ts";

/** So often a silent host is asked: for most of the minute that a request may take. */
const TRIES = 5;

type Methods<Table, Name> = Name extends keyof Table ? Table[Name] : never;

/** A named channel for remote calls between module and host, in both directions: see `wire/contract.ts`. */
export class MethodChannel<Name extends keyof AppChannels> {
  constructor(readonly name: Name) {}

  /** Fails with `NoHandlerError` when the host does not know the channel or the method. */
  invoke<Method extends keyof AppChannels[Name] & string>(
    method: Method,
    ...[data, signal]: Said<DataOf<AppChannels[Name], Method>, [signal?: AbortSignal]>
  ): Promise<unknown> {
    return hostLink.call(this.name, method, data, signal);
  }

  /** As `invoke`, for an answer that matters: it is decoded. */
  async ask<Method extends keyof AppChannels[Name] & string, T>(
    method: Method,
    answer: DecoderOf<AnswerOf<AppChannels[Name], Method>, T>,
    ...said: Said<DataOf<AppChannels[Name], Method>, [signal?: AbortSignal]>
  ): Promise<T> {
    return decode(await this.invoke(method, ...said), answer, `${this.name} ${method}`);
  }

  /**
   * As `ask`, for what pages can't do without, such as who reads: while the host is silent, as when it starts slowly, it is
   * asked again, so that they need no tap to load.
   */
  async askPatiently<Method extends keyof AppChannels[Name] & string, T>(
    method: Method,
    answer: DecoderOf<AnswerOf<AppChannels[Name], Method>, T>,
    ...said: Said<DataOf<AppChannels[Name], Method>, []>
  ): Promise<T> {
    for (let tries = 1; ; tries++)
      try {
        return await this.ask(method, answer, ...said);
      } catch (error) {
        if (tries === TRIES || !(error instanceof SilenceError)) throw error;
        void Promise.reject(error); // so the console names each failure
      }
  }

  /** Answers the host's calls on this channel. Their data is as it came. */
  handle(handler: (method: keyof Methods<ModuleChannels, Name>, data: any) => unknown) {
    hostLink.handle(this.name as keyof ModuleChannels, handler as (method: string, data: unknown) => unknown);
  }
}
