import { ZqImage } from "#components/image/image.tsx";
import { LazyList, Scroller, type ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";
import { buildOnError, orTell } from "#core/http/on_error.ts";
import { api } from "../services/api.ts";
import css from "./emoji_grid.module.css";

const tellRefusal = buildOnError({});

interface EmojiGridProps {
  packId: string;
  /** Large emoticons stand in rows of four, small ones in rows of six. */
  columns: 4 | 6;
  /** Finds out which they are. The emoticons wait for it, as they would change their places. */
  loadPack: () => Promise<unknown>;
}

/** All emoticons of a pack. */
export function EmojiGrid({ packId, columns, loadPack }: EmojiGridProps) {
  const load = async ({ signal }: ScrollerLoad) => {
    const [{ data }] = await Promise.all([orTell(api.getEmojiList(packId), signal, tellRefusal), loadPack()]);
    return { items: data.items, isLast: true };
  };
  const { frame, items } = useScrollerList(load, { idOf: "none", isTimed: true });
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, i) =>
    items.slice(i * columns, (i + 1) * columns),
  );
  return (
    <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
      <LazyList items={rows} itemSize={columns === 4 ? 113 : 74}>
        {(row, i) => (
          <div key={i} className={css.row} data-columns={columns}>
            {row.map(({ emojiId, emojiMainImage, meaning }, i) => (
              <figure key={emojiId ?? i} className={css.emoji}>
                <ZqImage src={emojiMainImage} fit="contain" className={css.picture} />
                <figcaption>{meaning}</figcaption>
              </figure>
            ))}
          </div>
        )}
      </LazyList>
    </Scroller>
  );
}
