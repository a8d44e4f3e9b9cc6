/** The steps that a frame has taken: they lengthen the one history that it shares with this window. */
export class FrameHistory {
  #start?: number;
  #stepsBack = 0;

  /** The frame shows its first page. */
  begin() {
    this.#start ??= history.length;
  }

  /** False when the frame is at its first page. */
  goBack() {
    if (this.#start === undefined || history.length - this.#stepsBack <= this.#start) return false;
    this.#stepsBack++;
    history.back();
    return true;
  }
}
