import { useLayoutEffect, useRef } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { openViewer } from "#packages/image_gallery/open_viewer.tsx";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./picture_strip.module.css";

const PictureViewer = lazyPage(async () => (await import("./picture_viewer.tsx")).PictureViewer);

/** Tells each picture how far it is from the middle, up to 1: those beside it are smaller and paler. */
function spread(strip: HTMLElement) {
  const middle = strip.scrollLeft + strip.clientWidth / 2;
  for (const slide of strip.children as HTMLCollectionOf<HTMLElement>) {
    const { offsetLeft, offsetWidth } = slide;
    const far = Math.min(1, Math.abs(offsetLeft + offsetWidth / 2 - middle) / offsetWidth);
    slide.style.setProperty("--far", far.toFixed(3));
  }
}

/** Full screens in small, side by side. A tap shows them over the whole screen. */
export function PictureStrip({ pictures }: { pictures: readonly string[] }) {
  const context = usePageContext();
  const strip = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => spread(strip.current!)); // it begins anew where the list has got another order
  useLayoutEffect(() => {
    const sizes = new ResizeObserver(() => spread(strip.current!)); // Chromium snaps again only when it is asked where it is
    sizes.observe(strip.current!);
    return () => sizes.disconnect();
  }, []);
  const showAt = (index: number) =>
    strip.current?.children[index]?.scrollIntoView({ inline: "center", block: "nearest" });
  const open = (index: number) =>
    void openViewer(context, <PictureViewer pictures={pictures} initialIndex={index} onChange={showAt} />, {
      isSolid: true,
    });
  return (
    <div className={css.place}>
      <div ref={strip} className={css.strip} onScroll={({ currentTarget }) => spread(currentTarget)}>
        {pictures.map((url, i) => (
          <button
            key={i}
            type="button"
            className={css.slide}
            aria-label={`预览图 ${i + 1}/${pictures.length}`}
            data-hero={url}
            onPointerDown={PictureViewer.preload}
            onClick={() => open(i)}
          >
            <ZqImage src={url} className={css.picture} />
          </button>
        ))}
      </div>
    </div>
  );
}
