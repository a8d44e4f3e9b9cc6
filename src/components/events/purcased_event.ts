/** A membership has been bought. */
export class PurcasedEvent {
  constructor(
    readonly name: string,
    readonly isPurchased: boolean,
  ) {}
}
