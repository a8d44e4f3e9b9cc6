/** One video of the flow. */
export interface ZqPlayerPlayModel {
  /** As the service gives it. */
  playUrl: string;
  /** Shown until the video's first picture. */
  coverImage: string;
  bufferBytes: number;
  playerSize: { width: number; height: number };
}
