import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./avatar.module.css";

const PENDANT_SIZES: Record<number, number> = { 24: 38, 32: 50, 40: 62 };

interface AvatarProps {
  /** Of the head, in sizes of the drawing. */
  size: number;
  avatarUrl?: string;
  /** A decoration frame, larger than the head; it takes no room. */
  pendantUrl?: string;
  /** Of the frame; absent: what suits the head. */
  pendantSize?: number;
}

/** A reader's round head picture. */
export function Avatar({ size, avatarUrl, pendantUrl, pendantSize = PENDANT_SIZES[size] ?? size * 1.6 }: AvatarProps) {
  const diameter = ppx(size);
  const pendant = ppx(pendantSize);
  return (
    <span className={css.avatar} style={{ width: diameter, height: diameter }}>
      <ZqImage className={css.head} src={avatarUrl || "resources/imgs/headerImg-default.png"} />
      {pendantUrl && <ZqImage className={css.pendant} src={pendantUrl} width={pendant} height={pendant} />}
    </span>
  );
}
