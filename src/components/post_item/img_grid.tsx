/*
 * Lays out a post's pictures as a grid and supplies what the grid's viewer needs: a header with
 * the count, saving on a long press, and the hiding of the status bar. Addresses are first turned
 * into picture records, and everything after that, counts and indexes included, goes by those
 * records and not by the addresses passed in.
 */
import { useMemo } from "react";
import { ZqHeader, ZqHeaderCloseButton, ZqHeaderTitle } from "#components/header/header.tsx";
import { isLongImage, stripImageSize, thumbnailOf, uprightScreen } from "#components/photo_gallery/picture_size.ts";
import { offerSaving } from "#components/photo_gallery/save_image.ts";
import { ImageGridView } from "#packages/image_gallery/image_gridview.tsx";
import { KTImageInfo } from "#packages/image_gallery/image_info.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { hideStatusBar } from "./hide_status_bar.ts";
import css from "./img_grid.module.css";

interface ImgGridProps {
  /** As in a feed: three pictures, and how many there are. */
  limited?: boolean;
  /** Addresses; those that tell no size are left out. */
  images: readonly string[];
}

/**
 * Gives a list of one or none, so that `flatMap` drops an address without a size: of five
 * addresses with one such, four records remain and the label counts 4.
 */
function infoOf(address: string) {
  const size = stripImageSize(address);
  return size ? [new KTImageInfo(thumbnailOf(address), address, size, isLongImage(size, uprightScreen()))] : [];
}

/** The pictures of a post. */
export function ImgGrid({ limited = false, images }: ImgGridProps) {
  // The joined text compares by content, where a new array with the same addresses would make
  // `useMemo` build all records again.
  const addresses = images.join("\n"); // a post that is decoded again keeps its pictures
  // Splitting an empty text would give one empty address, hence the check.
  const infos = useMemo(() => (addresses ? addresses.split("\n").flatMap(infoOf) : []), [addresses]);
  // Has to stay below `useMemo`, as hooks must run in each render.
  if (!infos.length) return null;
  const header = (_: PageContext, index: number) => (
    <div className={css.header}>
      <ZqHeader
        backgroundColor="transparent"
        leading={<ZqHeaderCloseButton color="#fff" />}
        middle={<ZqHeaderTitle color="#fff" title={`${index + 1}/${infos.length}`} />}
      />
    </div>
  );
  return (
    <div className={limited ? css.limited : css.full}>
      <ImageGridView
        images={infos}
        maxCount={limited ? 3 : undefined}
        maxWidth="var(--longest)"
        maxHeight="var(--longest)"
        borderRadius="var(--corner)"
        moreLabelBuilder={() => <span className={css.more}>共{infos.length}张</span>}
        longImageTagBuilder={() => <span className={css.long}>长图</span>}
        loadingBuilder={() => <span className={css.empty} />}
        failedBuilder={(reload) => (
          <button type="button" className={css.empty} aria-label="重新加载图片" onClick={reload} />
        )}
        headerBuilder={header}
        onLongPress={(context, index) => void offerSaving(context, infos[index]!.url)}
        hideStatusBarHandler={hideStatusBar}
      />
    </div>
  );
}
