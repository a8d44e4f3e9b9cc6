import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import type { Color } from "#core/theme/string_color.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import type { Tag } from "./tag.ts";
import css from "./tag_item.module.css";

interface TagItemProps {
  tag: Tag;
}

const Texts = ({ tag }: TagItemProps) => (
  <span className={css.texts}>
    <span className={css.name}>{tag.name}</span>
    {tag.bookNum! > 0 && <span className={css.count}>{tag.displayBookNum}</span>}
  </span>
);

/** The name over the number of books, beside a picture. */
export const LeftToRightTagItem = ({ tag }: TagItemProps) => (
  <span className={`${css.item} ${css.box} ${css.leftToRight}`}>
    <Texts tag={tag} />
    {tag.img && <ZqImage src={tag.img} className={css.picture} />}
  </span>
);

/** The name over the number of books. */
export const TopToBottomTagItem = ({ tag }: TagItemProps) => (
  <span className={`${css.item} ${css.box}`}>
    <Texts tag={tag} />
  </span>
);

/** The name on a gradient. */
export const ColorfulTagItem = observer(function ColorfulTagItem({
  tag,
  colors,
}: TagItemProps & { colors: readonly Color[] }) {
  const shades = ZqTheme.data.isDark ? colors.map((color) => `color-mix(in srgb, ${color} 10%, transparent)`) : colors;
  return (
    <span className={`${css.item} ${css.colorful}`} style={{ background: `linear-gradient(to right, ${shades})` }}>
      {tag.name}
    </span>
  );
});

/** The name alone. */
export const SimpleTagItem = ({ tag }: TagItemProps) => <span className={`${css.item} ${css.simple}`}>{tag.name}</span>;
