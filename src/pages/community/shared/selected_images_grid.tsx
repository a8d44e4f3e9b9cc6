/*
 * Shows the pictures chosen for a draft as a row of thumbnails, with a button to add more until
 * maxNum is reached. A SelectedImages made on the first render owns the list; adding and deleting
 * go through it, and the observer draws again when it changes. A MobX reaction passes the
 * addresses on to the parent, and a layout effect keeps the row scrolled to where the last
 * addition matters.
 */
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { openPhotoGallery } from "#components/photo_gallery/gallery_photo_view.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import type { Draft } from "#core/draft/draft.ts";
import { COMMUNITY_IMAGES, COMMUNITY_UPLOADS } from "#core/http/addresses.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { SelectedImages } from "../services/selected_images.ts";
import css from "./selected_images_grid.module.css";

/** A tenth of the picture's size, from the server that offers every size. */
const thumbnailOf = (url: string) => `${url.replace(COMMUNITY_UPLOADS, COMMUNITY_IMAGES)}?imageMogr2/thumbnail/!10p`;

interface SelectedImagesGridProps {
  maxNum: number;
  /** What they go with. */
  draft: Draft;
  /** Told the addresses, also those that are there already. */
  onChange?: (urls: readonly string[]) => void;
}

/** The pictures below a text that is being written, and the way to more. */
export const SelectedImagesGrid = observer(function SelectedImagesGrid(props: SelectedImagesGridProps) {
  const { maxNum, draft, onChange } = props;
  const context = usePageContext();
  // Made once per mount: a later draft or maxNum in the props does not reach this object, so give
  // the component a new key to switch drafts.
  const [selected] = useState(() => new SelectedImages(draft, maxNum));
  const strip = useRef<HTMLDivElement>(null);
  // Reads the onChange of the latest render, so a parent that passes a new function each time does
  // not make the reaction start over.
  const tell = useEffectEvent((urls: readonly string[]) => onChange?.(urls));
  useEffect(
    () =>
      reaction(
        () => selected.images,
        () => tell(selected.urls),
        { fireImmediately: true },
      ),
    [selected],
  );

  const { images } = selected;
  // Keyed by the joined addresses, so the guard knows when the row has changed under the finger; a
  // tap it finds hasty deletes nothing.
  const isHasty = useHastyTap(selected.urls.join()); // another one has taken the place of the one that went
  const isFull = images.length >= maxNum;
  const count = useRef(0);
  useLayoutEffect(() => {
    // Only growth scrolls: from 2 to 3 pictures the row moves to its end, where the add button is.
    // With the last one allowed that button is gone, and the row returns to its start. Deleting
    // leaves the position alone.
    if (images.length > count.current) strip.current!.scrollLeft = isFull ? 0 : strip.current!.scrollWidth;
    // Has to follow the comparison, which needs the count of the previous run; it starts at 0, so
    // pictures already in the draft count as growth on mount.
    count.current = images.length;
  }, [images, isFull]);

  const add = () => {
    BIReport.report("posteidt", "A", { eventId: "zq_A_postedit_editpicture", uiName: "editpicture" });
    void selected.add();
  };
  const open = (initialIndex: number) =>
    openPhotoGallery(context, { images: selected.urls.map((url, i) => ({ url, tag: String(i) })), initialIndex });
  return (
    <div ref={strip} className={css.strip}>
      {images.map((image, i) => (
        // by place, as a picture that is chosen twice may have the same address twice
        <div key={i} className={css.image}>
          <button
            type="button"
            className={css.thumbnail}
            data-hero={i}
            aria-label={`查看图片 ${i + 1}`}
            onClick={() => void open(i)}
          >
            <ZqImage src={thumbnailOf(image.cosUrl)} width={ppx(48)} height={ppx(48)} />
          </button>
          <button
            type="button"
            className={css.delete}
            aria-label={`删除图片 ${i + 1}`}
            onClick={(event) => isHasty(event) || selected.delete(image)}
          >
            <ZqImage src="resources/icons/delete_selected_image.svg" width={ppx(16)} height={ppx(16)} />
          </button>
        </div>
      ))}
      {!isFull && (
        <ThrottleGestureDetector milliseconds={500} onTap={add} label="添加图片" className={css.add}>
          <ZqImage src="resources/icons/add_image.svg" width={ppx(48)} height={ppx(48)} />
        </ThrottleGestureDetector>
      )}
    </div>
  );
});
