/*
 * Shows an experience level as a number, with a picture and a text shadow chosen by the range the
 * level falls in.
 */
import { ZqImage } from "#components/image/image.tsx";
import css from "./level.module.css";

function pictureOf(level: number) {
  // Without a result the badge drops both picture and shadow, so level 31 shows as a bare number.
  if (level < 0 || level > 30) return;
  if (level < 10) return { name: "1_9", shadow: "#ff5d30" };
  if (level === 10) return { name: "10", shadow: "#ff5d30" };
  // Level 20 still takes "11_20"; 21 is the first with the last picture.
  return level <= 20 ? { name: "11_20", shadow: "#ff3062" } : { name: "21_30", shadow: "#c930ff" };
}

/** The badge of a reader's experience level; nothing for level 0. */
export function ExpBadge({ level }: { level: number }) {
  if (level === 0) return null;
  const picture = pictureOf(level);
  return (
    <span
      className={`${css.level} ${level > 9 ? css.wide : ""}`}
      style={picture && { textShadow: `0 0 1px ${picture.shadow}` }}
    >
      {picture && <ZqImage className={css.picture} src={`resources/imgs/exp_level_${picture.name}.png`} />}
      {level}
    </span>
  );
}
