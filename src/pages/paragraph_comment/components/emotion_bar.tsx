import { observer } from "mobx-react-lite";
import { type PointerEvent, useEffect, useRef, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { type MoodId, moods, picturesOf } from "#components/mood/moods.ts";
import { asset } from "#core/asset.ts";
import type { MoodChoice } from "../services/mood_choice.ts";
import { MoodPress } from "../services/mood_press.ts";
import { type Shower, shower } from "../services/shower.ts";
import { Sky } from "../services/sky.ts";
import css from "./emotion_bar.module.css";

/** How many pictures of a mood can fly: its own, and then the surprises. */
const VARIETY: Record<Shower, number> = { tap: 1, longPress: 1, firstSurprise: 2, secondSurprise: 3 };

const flyersOf = (mood: (typeof moods)[number]) => {
  const { still, surprises } = picturesOf(mood);
  return [still, ...surprises];
};

/** One more has chosen it. */
const tellOneMore = (tip: HTMLElement | undefined) =>
  void tip?.animate({ opacity: [1, 0] }, { duration: 1000, easing: "cubic-bezier(0.8, 0, 0.6, 1)" });

/** The six moods that can be left at a paragraph. The service hears of the reader's choice when the bar goes. */
export const EmotionBar = observer(function EmotionBar({ choice }: { choice: MoodChoice }) {
  const tips = useRef(new Map<MoodId, HTMLElement>());
  const [sky] = useState(() => new Sky());
  const [press] = useState(
    () =>
      new MoodPress(choice, {
        onChosen: (id) => tellOneMore(tips.current.get(id)),
        rain(kind, id, from) {
          const pictures = flyersOf(moods[id - 1]!).slice(0, VARIETY[kind]);
          sky.add(shower(kind, kind === "secondSurprise" ? { x: innerWidth / 2, y: 0 } : from, pictures));
        },
      }),
  );
  useEffect(() => {
    for (const picture of moods.flatMap(flyersOf)) new Image().src = asset(picture); // loaded ahead of their flight
    return () => {
      press.cancel();
      sky.clear();
      void choice.send();
    };
  }, [press, sky, choice]);

  const { chosen } = choice;
  return (
    <div className={css.bar}>
      {moods.map((mood) => {
        const { id, title } = mood;
        const isOther = !!chosen && chosen !== id;
        const { still, moving } = picturesOf(mood);
        const place = ({ clientX: x, clientY: y }: PointerEvent) => ({ x, y });
        return (
          <button
            key={id}
            type="button"
            className={css.mood}
            aria-label={title}
            aria-pressed={chosen === id}
            onPointerDown={(event) => {
              if (!event.isPrimary) return;
              event.currentTarget.setPointerCapture(event.pointerId);
              press.start(id, place(event));
            }}
            onPointerUp={(event) => event.isPrimary && press.end(id, place(event))}
            onPointerCancel={() => press.cancel()}
            onContextMenu={(event) => event.preventDefault()}
            onClick={({ detail, currentTarget }) => {
              if (detail) return; // a finger's click, which the touch has dealt with
              const { x, y } = currentTarget.getBoundingClientRect();
              press.tap(id, { x, y });
            }}
          >
            <span className={css.face} data-faded={isOther || undefined}>
              <ZqImage className={css.picture} src={isOther ? still : moving} />
              {chosen ? (choice.countOf(id) ?? "-") : title}
            </span>
            <span ref={(tip) => void (tip && tips.current.set(id, tip))} className={css.oneMore} aria-hidden="true">
              +1
            </span>
          </button>
        );
      })}
    </div>
  );
});
