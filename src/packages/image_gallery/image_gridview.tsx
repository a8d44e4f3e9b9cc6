import type { CSSProperties } from "react";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { CropImage, type CropImageLooks } from "./crop_image.tsx";
import css from "./image_gridview.module.css";
import type { KTImageInfo } from "./image_info.ts";
import type { PreviewHandlers } from "./images_previewer.tsx";
import { openViewer } from "./open_viewer.tsx";

const ImagesPreviewer = lazyPage(async () => (await import("./images_previewer.tsx")).ImagesPreviewer);

interface ImageGridViewProps extends CropImageLooks, PreviewHandlers {
  images: readonly KTImageInfo[];
  /** Absent: all are shown. */
  maxCount?: number;
  /** The largest place of a picture alone, as CSS lengths. */
  maxWidth: string;
  maxHeight: string;
}

/** One picture in its own proportions, or several as squares. A tap shows them over the whole screen. */
export function ImageGridView({ images, maxCount = images.length, maxWidth, maxHeight, ...props }: ImageGridViewProps) {
  const { headerBuilder, onLongPress, hideStatusBarHandler, ...looks } = props;
  const context = usePageContext();
  const handlers = { headerBuilder, onLongPress, hideStatusBarHandler };
  const preview = (index: number) => {
    const { thumbnailUrl, isLongImage } = images[index]!;
    return openViewer(
      context,
      <>
        <img className={`${css.still} ${isLongImage ? css.wide : ""}`} src={thumbnailUrl} alt="" decoding="sync" />
        <ImagesPreviewer initialIndex={index} images={images} backgroundColor="#000" {...handlers} />
      </>,
    );
  };
  const cells = images
    .slice(0, maxCount)
    .map((image, i) => (
      <CropImage
        key={image.heroTag}
        image={image}
        label={`图片${i + 1}`}
        showMore={i === maxCount - 1 && maxCount < images.length}
        onPress={ImagesPreviewer.preload}
        onTap={() => void preview(i)}
        {...looks}
      />
    ));
  const [first] = images;
  if (!first) return null;
  if (images.length > 1) return <div className={css.grid}>{cells}</div>;
  const { width, height } = first.size;
  const sizes = { "--width": width, "--height": height, "--maxWidth": maxWidth, "--maxHeight": maxHeight };
  return (
    <div className={css.single}>
      <div className={first.isLongImage ? css.tall : css.alone} style={sizes as CSSProperties}>
        {cells}
      </div>
    </div>
  );
}
