/*
 * Shows a list of pictures over the whole screen, one at a time, to be paged through, zoomed, slid
 * away or saved. Each picture's thumbnail, size and whether it is long are worked out from its
 * address alone and handed to the pager. The pager reports back which picture is in front and
 * whether one is sliding; the first drives the count and the preloading, the second holds back the
 * close button. Callers open it through a viewer and can wait for its end.
 */
import { type ReactNode, useEffect, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { nativeBridge } from "#core/channels/channels.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { openViewer } from "#packages/image_gallery/open_viewer.tsx";
import { PicturePager } from "#packages/image_gallery/picture_pager.tsx";
import type { SlideLook } from "#packages/image_gallery/slide_away.ts";
import { fitHeightScale, fitWidthScale, type Size } from "#packages/image_gallery/zoom.ts";
import type { PagerPicture } from "#packages/image_gallery/zoom_picture.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./gallery_photo_view.module.css";
import { isLongImage, stripImageSize, thumbnailOf, uprightScreen } from "./picture_size.ts";
import { offerSaving } from "./save_image.ts";

interface ZqImageGalleryItem {
  url: string;
  /** Names the picture's place on the page below, its `data-hero`. */
  tag: string;
}

/**
 * The upper bound is 1, so a drag can fade or shrink a picture but not brighten or enlarge it.
 */
const within = (value: number, min: number) => Math.max(min, Math.min(value, 1));

/**
 * With `y` at 300 the backdrop is 0.7 and the scale stops at its floor of 0.8. With `y` at -300
 * the backdrop is 0.7 again, as it takes the distance either way, but the scale stays 1.
 */
const LOOK: SlideLook = {
  backdrop: ({ y }) => within(1 - Math.abs(y) * 0.001, 0.1),
  scale: ({ y }) => within(1 - y * 0.001, 0.8),
  returnTime: 100,
};

/** The scale at which a tall picture fills the screen's width, and a very wide one its height. */
function initScale(picture: Size, screen: Size) {
  // A height scale of 4 or less is passed on as 1, so only a very wide picture brings its own
  // value.
  const height = fitHeightScale(picture, screen);
  return fitWidthScale(picture, screen, height > 4 ? height : 1);
}

function scalesOf(picture: Size, screen: Size, { isLong }: PagerPicture) {
  const initial = initScale(picture, screen);
  // The limit grows with the initial scale, as a picture must not open beyond it: 3 gives 5, but 7
  // gives 7.
  const max = Math.max(initial, 5);
  // Only a long picture opens enlarged. A very wide one starts at 1, yet `max` still lets the
  // reader zoom until it fills the height.
  return { initial: isLong ? initial : 1, min: 0.8, max, pinchMin: 0.64, pinchMax: max };
}

/** Fetches the thumbnails of the two pictures on either side. */
function preloadAround(images: readonly ZqImageGalleryItem[], index: number) {
  for (const offset of [-2, -1, 1, 2]) {
    // Beyond either end of the list this is undefined and skipped: at index 0 only the next two
    // are fetched.
    const image = images[index + offset];
    // Setting `src` starts the fetch without an element on the page. The address has to be the one
    // given to the pager as `thumbnailUrl`, or the picture would be loaded twice.
    if (image) new Image().src = thumbnailOf(image.url);
  }
}

/** Android brings a status bar that was hidden meanwhile back only when told to. */
function showStatusBar() {
  if (!device.isAndroid) return;
  nativeBridge.appChannel
    .invoke("statusBar.hidden", false)
    .catch((error) => ZqLogger.error(`the status bar stays as it is: ${error}`));
}

interface ZqImageGalleryPhotoViewProps {
  images: readonly ZqImageGalleryItem[];
  initialIndex: number;
}

/** Pictures over the whole screen under a bar with their count. A long press saves one. */
export function ZqImageGalleryPhotoView({ images, initialIndex }: ZqImageGalleryPhotoViewProps) {
  const context = usePageContext();
  // Counted from 0 and kept in step by the pager's `onChange`; the bar adds 1.
  const [index, setIndex] = useState(initialIndex);
  const [isSliding, setIsSliding] = useState(false);
  useEffect(() => preloadAround(images, index), [images, index]);
  // The effect only returns the function, so it runs when the gallery goes, not when it opens.
  useEffect(() => showStatusBar, []);
  const pictures = images.map(({ url, tag }) => {
    // Undefined where the address tells no size; such a picture counts as not long and opens at
    // scale 1.
    const size = stripImageSize(url);
    return { url, thumbnailUrl: thumbnailOf(url), tag, size, isLong: !!size && isLongImage(size, uprightScreen()) };
  });
  return (
    <>
      <PicturePager
        pictures={pictures}
        initialIndex={initialIndex}
        look={LOOK}
        backgroundColor="#131415"
        scalesOf={scalesOf}
        thumbnailTime={0}
        loading={<ZqImage src="resources/imgs/scroller-loading.webp" className={css.loading} />}
        mayTap={(stage) => stage === "loading" || stage === "full"}
        onChange={setIndex}
        onSliding={setIsSliding}
        onLongPress={(pressed) => void offerSaving(context, images[pressed]!.url)}
        onClose={context.close}
      />
      <NavigationBar onClose={() => isSliding || context.close()}>
        {index + 1}/{images.length}
      </NavigationBar>
    </>
  );
}

const NavigationBar = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <header className={css.bar}>
    <button type="button" className={css.close} aria-label="关闭" onClick={onClose}>
      <SvgIcon name="resources/icons/photo_close.svg" width={ppx(20)} />
    </button>
    <span className={css.count}>{children}</span>
  </header>
);

/** Opens the viewer on one of the pictures; resolves once it is closed. */
export const openPhotoGallery = (context: PageContext, props: ZqImageGalleryPhotoViewProps) =>
  openViewer(context, <ZqImageGalleryPhotoView {...props} />, { isSolid: true });
