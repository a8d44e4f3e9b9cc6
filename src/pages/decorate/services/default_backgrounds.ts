/** Plain colours to read on, which the app comes with. */
export class DefaultBackground {
  constructor(
    readonly id: string,
    readonly name: string,
    readonly color: string,
    /** Made for the night. */
    readonly isDark = false,
    /** Sets it off from the page while it isn't chosen. */
    readonly borderColor = color,
  ) {}

  static readonly defaults = [
    new DefaultBackground("0", "默认白", "#fff", false, "#eee"),
    new DefaultBackground("1", "默认黑", "#000", true),
    new DefaultBackground("2", "默认粉", "#ffd4e6"),
    new DefaultBackground("3", "默认黄", "#fff3cb"),
    new DefaultBackground("4", "默认绿", "#d9f2c1"),
    new DefaultBackground("5", "默认纸", "#ded4cb"),
  ];

  static getDefaultId = (isDark: boolean) => (isDark ? "1" : "0");
}
