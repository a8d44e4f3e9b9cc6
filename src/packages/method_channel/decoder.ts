/** What reads an answer, and fails when it is of another kind: a field or a model of `core/model/decode.ts`. */
type Decoder<T> =
  { read(found: any, json: Record<string, any>): T } | ((new () => T) & { fromJson(json: unknown): any });

/** The fields that are read of an answer, or of each item of a list, and that it doesn't have. */
type Unknown<T, Answer> = T extends readonly (infer Item)[]
  ? Answer extends readonly (infer Sent)[]
    ? Unknown<Item, Sent>
    : never
  : T extends object
    ? Exclude<keyof T, keyof Answer>
    : never;

/** A decoder for this answer: a model whose fields it doesn't have does not compile. */
export type DecoderOf<Answer, T> = Decoder<T> &
  ([Unknown<T, NonNullable<Answer>>] extends [never] ? unknown : { isNotAnswered: Unknown<T, NonNullable<Answer>> });

/** A text, for packages, which know no models. */
export const text = {
  read(found: unknown) {
    if (typeof found !== "string") throw new TypeError("must be a text");
    return found;
  },
};

/**
 * Decodes what the app has answered. One that can't be read is named in the console with its field, whatever the caller
 * makes of it: whoever writes the app can see nothing else of that.
 */
export function decode<T>(answer: unknown, decoder: Decoder<T>, who: string): T {
  try {
    return "read" in decoder ? decoder.read(answer ?? undefined, {}) : decoder.fromJson(answer);
  } catch (error) {
    const problem = `${who}: ${error instanceof Error ? error.message : error}`;
    console.warn(`velt: the app's answer can't be read: ${problem}`);
    throw new TypeError(problem, { cause: error });
  }
}
