/** A membership has been bought. */
export class PurchasedEvent {
  constructor(
    readonly name: string,
    readonly isPurchased: boolean,
  ) {}
}
