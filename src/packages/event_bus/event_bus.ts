type EventKind<T> = abstract new (...values: any[]) => T;

/**
 * Publish and subscribe: typed events between parts that do not know each other. Each listener hears them after the
 * current step, never within `fire`, and whatever happens to the others.
 */
export class EventBus {
  readonly #listeners = new Set<{ kind: EventKind<unknown>; listener: (event: any) => void }>();

  /** Gives the disposer, which ends the subscription. Plain texts are events too: listen to `String`. */
  on(kind: StringConstructor, listener: (event: string) => void): () => void;
  on<T>(kind: EventKind<T>, listener: (event: T) => void): () => void;
  on(kind: EventKind<unknown>, listener: (event: any) => void) {
    const entry = { kind, listener };
    this.#listeners.add(entry);
    return () => void this.#listeners.delete(entry);
  }

  fire(event: object | string) {
    for (const entry of this.#listeners) {
      if (!(Object(event) instanceof entry.kind)) continue;
      queueMicrotask(() => this.#listeners.has(entry) && entry.listener(event));
    }
  }
}
