/*
 * Keeps a journal of the calls that cross a message port, in a list that views can observe. tap
 * stands between a PortLink and its port, so that messages of both directions pass note before
 * they go on. A message with call opens an entry and one with answer completes it.
 */
import { makeAutoObservable, observableShallow } from "mobx";

/** One call over the port. */
export interface Call {
  id: string;
  isFromModule: boolean;
  channel: string;
  method: string;
  data: any;
  at: number;
  took?: number;
  answer?: unknown;
  error?: string;
}

const LIMIT = 500;

/** What module and app ask each other, newest first. */
export class CallLog {
  calls: Call[] = [];
  #ports = 0;

  constructor() {
    makeAutoObservable(this, { calls: observableShallow });
  }

  /** The same port, with everything that passes written down. */
  tap(port: MessagePort): Pick<MessagePort, "postMessage"> & { onmessage: MessagePort["onmessage"] } {
    const name = ++this.#ports;
    const note = (message: any, isFromModule: boolean) => {
      // An answer travels against its call, so the line below negates the flag to arrive at the
      // same id: call 3 of the module on port 1 is stored as "1 true 3", and the app's answer to
      // it looks for just that.
      if (message.call) this.#begin(`${name} ${isFromModule} ${message.call}`, isFromModule, message);
      else if (message.answer) this.#end(`${name} ${!isFromModule} ${message.answer}`, message);
    };
    return {
      postMessage: (message: unknown, gifts: any) => {
        note(gifts?.length ? structuredClone(message) : message, false); // what is given away is empty here afterwards
        port.postMessage(message, gifts);
      },
      set onmessage(take: MessagePort["onmessage"]) {
        port.onmessage = (event) => {
          note(event.data, true);
          take?.call(port, event);
        };
      },
    };
  }

  clear() {
    this.calls = [];
  }

  #begin(id: string, isFromModule: boolean, { channel, method, data }: any) {
    this.calls.unshift({ id, isFromModule, channel, method, data, at: Date.now() });
    if (this.calls.length > LIMIT) this.calls.length = LIMIT;
  }

  #end(id: string, { value, error }: any) {
    const place = this.calls.findIndex((other) => other.id === id);
    const call = this.calls[place];
    // The list is observed shallowly, so the entry is replaced; a change inside it would notify
    // nobody. An answer whose call was cleared or cut off by LIMIT finds no entry and is dropped.
    if (call) this.calls[place] = { ...call, took: Date.now() - call.at, answer: value, error: error?.message };
  }
}
