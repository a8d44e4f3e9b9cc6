import {
  type CSSProperties,
  type ReactNode,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { PictureView } from "./picture_view.ts";
import { Reload } from "./reload.tsx";
import css from "./viewer.module.css";
import { fitWidthScale, type Scales, type Size } from "./zoom.ts";

export interface PagerPicture {
  thumbnailUrl: string;
  url: string;
  /** Absent: known once the picture has come. */
  size?: Size;
  /** Moves only up and down when it is taken away, and leaves only downwards. */
  isLong: boolean;
  /** Names its place on the page below. */
  tag: string;
}

/** How far a picture has come: the full one may fail, and leaves the thumbnail then. */
export type PictureStage = "thumbnail" | "loading" | "full" | "failed";

export interface ZoomPictureProps {
  picture: PagerPicture;
  scalesOf(size: Size, page: Size, picture: PagerPicture): Scales;
  /** How long the thumbnail stands alone before the full picture loads, in milliseconds. */
  thumbnailTime: number;
  /** Drawn while the thumbnail loads. */
  loading: ReactNode;
  /** The full picture has been here before, and comes without its thumbnail. */
  wasFull: boolean;
  onView(view: PictureView | undefined): void;
  onStage(stage: PictureStage): void;
}

/** One page of a viewer: the thumbnail, and the full picture over it once it has come. */
export function ZoomPicture({ picture, scalesOf, thumbnailTime, loading, wasFull, onView, onStage }: ZoomPictureProps) {
  const { thumbnailUrl, url } = picture;
  const [size, setSize] = useState(picture.size);
  const [thumbnail, setThumbnail] = useState<"loading" | "shown" | "failed">("loading");
  const [stage, setStage] = useState<PictureStage>(wasFull ? "loading" : "thumbnail");
  const box = useRef<HTMLDivElement>(null);

  const view = useEffectEvent(() => {
    const { clientWidth: width, clientHeight: height } = box.current!.parentElement!;
    const page = { width, height };
    onView(new PictureView(box.current!, scalesOf(size!, page, picture), fitWidthScale(size!, page)));
  });
  const forget = useEffectEvent(() => onView(undefined));
  useLayoutEffect(() => {
    if (!size) return;
    view();
    const sizes = new ResizeObserver(() => view());
    sizes.observe(box.current!.parentElement!);
    return () => {
      sizes.disconnect();
      forget();
    };
  }, [size]);

  const tell = useEffectEvent((now: PictureStage) => void onStage(now));
  useEffect(() => tell(stage), [stage]);
  useEffect(() => {
    if (thumbnail !== "shown" || stage !== "thumbnail") return;
    const timer = setTimeout(() => setStage("loading"), thumbnailTime);
    return () => clearTimeout(timer);
  }, [thumbnail, stage, thumbnailTime]);

  const measure = ({
    currentTarget: { naturalWidth: width, naturalHeight: height },
  }: SyntheticEvent<HTMLImageElement>) => setSize((known) => known ?? { width: width || 1, height: height || 1 });
  const style = { "--width": size?.width ?? 1, "--height": size?.height ?? 1 } as CSSProperties;
  return (
    <div className={css.slide}>
      <div ref={box} className={css.picture} style={style}>
        {stage !== "full" && thumbnail !== "failed" && (
          <img
            src={thumbnailUrl}
            alt=""
            decoding="sync" // the picture is already on the page below, so the first frame shows it
            onLoad={(event) => {
              measure(event);
              setThumbnail("shown");
            }}
            onError={() => setThumbnail("failed")}
          />
        )}
        {(stage === "loading" || stage === "full") && (
          <img
            src={url}
            alt=""
            onLoad={(event) => {
              measure(event);
              setStage("full");
            }}
            onError={() => setStage("failed")}
          />
        )}
      </div>
      {thumbnail === "loading" && stage === "thumbnail" && <div className={css.waiting}>{loading}</div>}
      {thumbnail === "failed" && stage !== "full" && (
        <div className={css.waiting}>
          <Reload onTap={() => setThumbnail("loading")} />
        </div>
      )}
    </div>
  );
}
