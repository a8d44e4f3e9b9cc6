/*
 * Loads a list of photo URLs once on mount and feeds slices of it to several image grids and to a
 * gallery opened by a button. Until the request resolves the list is empty, and each grid renders
 * with no images.
 */
import { useEffect, useState } from "react";
import { openPhotoGallery } from "#components/photo_gallery/gallery_photo_view.tsx";
import { ImgGrid } from "#components/post_item/img_grid.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function Pictures() {
  const context = usePageContext();
  const [photos, setPhotos] = useState<string[]>([]);
  // The void operator makes the effect return undefined; React would otherwise take the returned
  // promise for a cleanup function.
  useEffect(() => void api.photos().then(({ data }) => setPhotos(data)), []);
  // Rebuilt on each render, so a tap passes whatever has loaded by then. The tag carries the
  // position, the first photo getting "picked 0".
  const images = photos.map((url, i) => ({ url, tag: `picked ${i}` }));
  return (
    <>
      <Sample title="ImgGrid" isWide>
        <ImgGrid images={photos} />
      </Sample>
      <Sample title="动态里" isWide>
        <ImgGrid limited images={photos.slice(0, 6)} />
      </Sample>
      {[0, 2, 4].map((i) => (
        <Sample key={i} title="一张" isWide>
          <ImgGrid limited images={photos.slice(i, i + 1)} />
        </Sample>
      ))}
      <Sample title="ZqImageGalleryPhotoView">
        <DemoButton label="看图" onTap={() => void openPhotoGallery(context, { images, initialIndex: 1 })} />
      </Sample>
    </>
  );
}
