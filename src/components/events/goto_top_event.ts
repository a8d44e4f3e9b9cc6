/** Asks a list to scroll back to its top. */
export class GotoTopEvent {
  constructor(readonly name: string) {}
}

/** Tells the main tab bar whether a tab's list is away from its top, so that its icon offers the way back. */
export class GotoTopSettingEvent {
  constructor(
    readonly name: string,
    readonly enable: boolean,
  ) {}
}
