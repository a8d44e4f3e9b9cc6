import { useEffect, useRef } from "react";
import { center } from "#components/scroller/center.ts";
import { useFollowScroll } from "#components/scroller/follow_scroll.ts";
import type { TagCondition } from "#pages/book_store/services/models/tags.ts";
import { chosenOf, type Filter } from "../services/filter.ts";
import css from "./conditions.module.css";

/** The list has passed a condition when it has gone so far, in pixels. */
const PASSED = 40;
/** Stands apart from what narrows the list down. */
const ORDER = "orderBy";

interface ConditionsProps {
  conditions: readonly TagCondition[];
  filter: Filter;
  onChoose: (key: string, value: string) => void;
  /** Told while the list scrolls whether it has passed them all. */
  onPass: (isPast: boolean) => void;
}

/** Rows of choices above a list. */
export function Conditions({ conditions, filter, onChoose, onPass }: ConditionsProps) {
  useFollowScroll(({ scrollTop }) => onPass(scrollTop > conditions.length * PASSED));
  return (
    <div className={css.conditions}>
      {conditions.map((condition) => (
        <Options
          key={condition.key}
          condition={condition}
          chosen={chosenOf(condition, filter)?.value}
          onChoose={onChoose}
        />
      ))}
    </div>
  );
}

interface OptionsProps extends Pick<ConditionsProps, "onChoose"> {
  condition: TagCondition;
  chosen?: string;
}

function Options({ condition: { title, key = "", items }, chosen, onChoose }: OptionsProps) {
  const strip = useRef<HTMLFieldSetElement>(null);
  useEffect(() => {
    const option = strip.current!.querySelector<HTMLElement>("[aria-pressed=true]");
    if (option) center(strip.current!, option);
  }, []);
  return (
    <fieldset ref={strip} className={key === ORDER ? css.orders : css.options} aria-label={title}>
      {items.map(({ label, value = "" }) => (
        <button
          key={value}
          type="button"
          className={css.option}
          aria-pressed={value === chosen}
          onClick={() => onChoose(key, value)}
        >
          <span>{label}</span>
        </button>
      ))}
    </fieldset>
  );
}
