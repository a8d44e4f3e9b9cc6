import { ZqImage } from "#components/image/image.tsx";
import css from "./level.module.css";

/** The badge of a member's level; nothing for level 0. */
export function VipBadge({ level }: { level: number }) {
  if (level === 0) return null;
  return (
    <span className={`${css.level} ${css.vip}`}>
      <ZqImage className={css.picture} src="resources/imgs/vip_level.png" />
      {level}
    </span>
  );
}
