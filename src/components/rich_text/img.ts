/** As large as the emoticons of the service get. */
const LARGEST = 144;

/** A picture in a text, written as "[img=144x144 催更 https://…]". */
export class Img {
  constructor(
    readonly url: string,
    readonly width: number,
    readonly height: number,
    /** What it says. */
    readonly alt: string,
  ) {}

  /** The size that it is shown in: no wider than this, and no taller either, however tall somebody says that it is. */
  getSize(most = LARGEST) {
    const share = Math.min(1, most / Math.max(1, this.width, this.height));
    return { width: this.width * share, height: this.height * share };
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
