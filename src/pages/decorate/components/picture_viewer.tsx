/*
 * Shows the pictures of a strip over the whole screen, by dressing up plain urls for PicturePager.
 */
import { PicturePager } from "#packages/image_gallery/picture_pager.tsx";
import { LOOK, MOVEMENT, scalesOf } from "#packages/image_gallery/preview_look.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/**
 * Every picture is given this size, so the pager has one without measuring the files.
 */
const SIZE = { width: 311, height: 553 };

interface PictureViewerProps {
  pictures: readonly string[];
  initialIndex: number;
  onChange: (index: number) => void;
}

/** Each picture as wide as the screen. A tap goes back. */
export function PictureViewer({ pictures, ...pager }: PictureViewerProps) {
  const { close } = usePageContext();
  // Each tag is the picture's url, the same value that the strip's slides carry as data-hero.
  return (
    <PicturePager
      pictures={pictures.map((url) => ({ url, thumbnailUrl: url, tag: url, size: SIZE, isLong: false }))}
      look={LOOK}
      backgroundColor="#222"
      scalesOf={scalesOf}
      thumbnailTime={MOVEMENT}
      loading={null}
      onClose={close}
      {...pager}
    />
  );
}
