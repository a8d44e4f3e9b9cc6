import { type MouseEvent, type ReactNode, useState } from "react";
import css from "./image_gridview.module.css";
import type { KTImageInfo } from "./image_info.ts";

export interface CropImageLooks {
  /** A CSS length. */
  borderRadius?: string;
  /** Tells on the last picture that there are more. */
  moreLabelBuilder?(): ReactNode;
  longImageTagBuilder?(): ReactNode;
  loadingBuilder?(): ReactNode;
  /** A tap on it is to call `reload`. */
  failedBuilder?(reload: () => void): ReactNode;
}

interface CropImageProps extends CropImageLooks {
  image: KTImageInfo;
  /** For screen readers. */
  label: string;
  showMore: boolean;
  onPress(): void;
  onTap(): void;
}

const defaultLongImageTag = () => <span className={css.long}>Long</span>;
const defaultFailed = (reload: () => void) => (
  <button type="button" className={css.grey} aria-label="重新加载" onClick={reload} />
);

/** The card that the picture stands on may lead elsewhere. */
const keepTap = (event: MouseEvent) => event.stopPropagation();

/** One picture of a grid, cropped to its place, which it keeps whether the picture comes or not. */
export function CropImage({ image, label, showMore, borderRadius, onPress, onTap, ...looks }: CropImageProps) {
  const { longImageTagBuilder = defaultLongImageTag, failedBuilder = defaultFailed } = looks;
  const { loadingBuilder = () => <span className={css.grey} />, moreLabelBuilder } = looks;
  const [state, setState] = useState<"loading" | "shown" | "failed">("loading");
  const style = { borderRadius };
  if (state === "failed") {
    return (
      // biome-ignore lint/a11y: the button in it is what is tapped
      <div className={css.cell} style={style} onClick={keepTap}>
        {failedBuilder(() => setState("loading"))}
      </div>
    );
  }
  return (
    <button
      type="button"
      className={css.cell}
      style={style}
      aria-label={label}
      data-hero={image.heroTag}
      onPointerDown={onPress}
      onClick={(event) => {
        keepTap(event);
        onTap();
      }}
    >
      {state === "loading" && loadingBuilder()}
      <img
        className={image.isLongImage ? css.fromTop : undefined}
        src={image.thumbnailUrl}
        alt=""
        loading="lazy"
        decoding="async"
        onLoad={() => setState("shown")}
        onError={() => setState("failed")}
      />
      {state === "shown" && image.isLongImage && longImageTagBuilder()}
      {state === "shown" && showMore && moreLabelBuilder?.()}
    </button>
  );
}
