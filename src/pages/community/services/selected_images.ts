import type { Draft } from "#core/draft/draft.ts";
import type { DraftPicture } from "#core/draft/written.ts";
import { pickImage } from "./image_picker.ts";

/** The pictures that go with a draft, which keeps them. */
export class SelectedImages {
  #isPicking = false;

  constructor(
    readonly draft: Draft,
    readonly maxNum: number,
  ) {}

  get images() {
    return this.draft.written.pictures;
  }

  get urls() {
    return this.images.map(({ cosUrl }) => cosUrl);
  }

  /** Has the reader choose as many as there is still room for. */
  async add() {
    if (this.#isPicking) return;
    this.#isPicking = true;
    try {
      const picked = await pickImage(this.maxNum - this.images.length);
      this.draft.change({ pictures: [...this.images, ...picked] });
    } finally {
      this.#isPicking = false;
    }
  }

  delete(image: DraftPicture) {
    this.draft.change({ pictures: this.images.filter((other) => other !== image) });
  }
}
