/** The result of one bridge call, in either direction. A failed call fails with it. */
export class HiBridgeResult {
  readonly code: number;
  readonly msg?: string;
  readonly data?: unknown;
  #path?: string;

  constructor({ code = 0, msg, data }: { code?: number; msg?: string; data?: unknown } = {}) {
    this.code = code;
    this.msg = msg;
    this.data = data;
  }

  /** Names the path that was asked, for whoever reads the error. */
  by(path: string) {
    this.#path = path;
    return this;
  }

  static fromJson(json: any) {
    const { code, msg, data } = json ?? {};
    if (typeof json !== "object" || !json) throw new TypeError("A bridge answer must be a map.");
    if (!Number.isInteger(code)) throw new TypeError("A bridge answer's code must be an integer.");
    const isText = typeof msg === "string";
    if (msg != null && !isText) console.warn("velt: a bridge answer's msg must be a text"); // what was asked is done
    return new HiBridgeResult({ code, msg: isText ? msg : undefined, data });
  }

  toJson() {
    return JSON.stringify({ code: this.code, msg: this.msg ?? null, data: this.data ?? null });
  }

  toString() {
    const parts = ["HiBridgeResult", this.#path, this.code].filter((part) => part !== undefined);
    return `${parts.join(" ")}${this.msg ? `: ${this.msg}` : ""}`;
  }
}
