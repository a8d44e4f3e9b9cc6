import css from "./sort_tabs.module.css";

/** As the service numbers them. */
export const NEWEST = 1;
export const RECOMMENDED = 2;

const ORDERS = [
  [RECOMMENDED, "推荐"],
  [NEWEST, "最新"],
] as const;

interface SortTabsProps {
  order: number;
  onChange: (order: number) => void;
}

/** In which order comments stand. */
export const SortTabs = ({ order, onChange }: SortTabsProps) => (
  <div className={css.orders}>
    {ORDERS.map(([value, name]) => (
      <button
        key={value}
        type="button"
        className={css.order}
        aria-pressed={value === order}
        onClick={() => value !== order && onChange(value)}
      >
        {name}
      </button>
    ))}
  </div>
);
