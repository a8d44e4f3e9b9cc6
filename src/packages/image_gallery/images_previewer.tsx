import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import type { KTImageInfo } from "./image_info.ts";
import { PicturePager } from "./picture_pager.tsx";
import { LOOK, MOVEMENT, scalesOf } from "./preview_look.ts";
import css from "./viewer.module.css";

export interface PreviewHandlers {
  /** What stands over the pictures, such as their count. */
  headerBuilder?(context: PageContext, index: number): ReactNode;
  /** `getBytes` gives the picture as it is shown. */
  onLongPress?(context: PageContext, index: number, getBytes: () => Promise<ArrayBuffer>): void;
  /** Takes the phone's status bar away, and brings it back. */
  hideStatusBarHandler?(isHidden: boolean): void;
}

interface ImagesPreviewerProps extends PreviewHandlers {
  initialIndex: number;
  images: readonly KTImageInfo[];
  backgroundColor: string;
}

/** Pictures over the whole screen: to swipe, enlarge, and take away with a finger. */
export function ImagesPreviewer(props: ImagesPreviewerProps) {
  const { initialIndex, images, headerBuilder, onLongPress, hideStatusBarHandler, backgroundColor } = props;
  const context = usePageContext();
  const [index, setIndex] = useState(initialIndex);
  const [hasHeader, setHasHeader] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setHasHeader(true), MOVEMENT);
    return () => clearTimeout(timer);
  }, []);
  const hideStatusBar = useEffectEvent((isHidden: boolean) => hideStatusBarHandler?.(isHidden));
  useEffect(() => {
    hideStatusBar(true);
    return () => hideStatusBar(false);
  }, []);

  const close = () => {
    setHasHeader(false);
    context.close();
  };
  const press = (index: number, address: string) =>
    onLongPress?.(context, index, async () => (await fetch(address)).arrayBuffer());
  return (
    <>
      <PicturePager
        pictures={images.map((image) => ({
          thumbnailUrl: image.thumbnailUrl,
          url: image.url,
          size: image.size,
          isLong: image.isLongImage,
          tag: image.heroTag,
        }))}
        initialIndex={initialIndex}
        look={LOOK}
        backgroundColor={backgroundColor}
        scalesOf={scalesOf}
        thumbnailTime={MOVEMENT}
        loading={<span className={css.spinner} />}
        hasDoubleTap
        onChange={setIndex}
        onSliding={(isSliding) => setHasHeader(!isSliding)}
        onLongPress={press}
        onClose={close}
      />
      {hasHeader && headerBuilder?.(context, index)}
    </>
  );
}
