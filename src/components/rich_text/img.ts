/** A picture in a text, written as "[img=144x144 催更 https://…]". */
export class Img {
  constructor(
    readonly url: string,
    readonly width: number,
    readonly height: number,
    /** What it says. */
    readonly alt: string,
  ) {}

  /** The size that it is shown in, no wider than this. */
  getSize(maxWidth = this.width) {
    const width = Math.max(0, Math.min(this.width, maxWidth));
    return { width, height: (this.height * width) / this.width };
  }

  /** Reads "144x144 催更 https://…"; nothing when it is no picture of the web. */
  static read(content: string) {
    const [, width, height, alt, url] = /^(\d+)x(\d+) ([^ ]+) (http.+)$/.exec(content) ?? [];
    const img = new Img(url!, Number(width), Number(height), alt!);
    return Number.isSafeInteger(img.width) && Number.isSafeInteger(img.height) ? img : undefined;
  }

  toString() {
    return `[img=${this.width}x${this.height} ${this.alt} ${this.url}]`;
  }
}
