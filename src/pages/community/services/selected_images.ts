import { makeObservable, observableRef, runInAction } from "mobx";
import { HiveInvitationDraftKeys as Post, HiveReplyInvitationDraftKeys as Reply } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";
import { type PickedImage, pickImage } from "./image_picker.ts";

/** What is being written: the pictures of each are kept until it is sent. */
const DRAFTS = {
  postInvitation: { paths: Post.invitationImagesPath, urls: Post.invitationImagesCosUrl },
  /** A comment on a post. */
  postReply: { paths: Reply.replyInvitationImagesPath, urls: Reply.replyInvitationImagesCosUrl },
  /** An answer to a comment. */
  postComment: { paths: Reply.replyCommentImagesPath, urls: Reply.replyCommentImagesCosUrl },
};

export type ImagesType = keyof typeof DRAFTS;

/** The pictures that go with a text. They are there again when the reader comes back to it. */
export class SelectedImages {
  images: readonly PickedImage[] = [];
  readonly maxNum: number;
  readonly #keys: { paths: string; urls: string };
  #isPicking = false;

  constructor(type: ImagesType, maxNum: number) {
    this.#keys = DRAFTS[type];
    this.maxNum = maxNum;
    makeObservable(this, { images: observableRef });
  }

  get urls() {
    return this.images.map(({ cosUrl }) => cosUrl);
  }

  async restore() {
    const box = await HiveManager.draftBox;
    const paths: string[] = box.get(this.#keys.paths, []);
    const urls: string[] = box.get(this.#keys.urls, []);
    if (!paths.length) return;
    this.#set([...urls.map((cosUrl, i) => ({ cosUrl, fileUrl: paths[i] ?? "" })), ...this.images]);
  }

  /** Has the reader choose as many as there is still room for. */
  async add() {
    if (this.#isPicking) return;
    this.#isPicking = true;
    try {
      const picked = await pickImage(this.maxNum - this.images.length);
      this.#set([...this.images, ...picked]);
    } finally {
      this.#isPicking = false;
    }
    await this.#save();
  }

  async delete(image: PickedImage) {
    this.#set(this.images.filter((other) => other !== image));
    await this.#save();
  }

  #set(images: readonly PickedImage[]) {
    runInAction(() => {
      this.images = images;
    });
  }

  async #save() {
    const box = await HiveManager.appBox;
    const { paths, urls } = this.#keys;
    if (!this.images.length) return box.delete(paths, urls);
    const files = this.images.map(({ fileUrl }) => fileUrl);
    await Promise.all([box.put(paths, files), box.put(urls, this.urls)]);
  }
}
