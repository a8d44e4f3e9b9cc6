import css from "./record_item.module.css";

interface RecordItemProps {
  title?: string;
  /** The second line, such as a time. */
  desc?: string;
  amount: string;
  isLast: boolean;
  /** One of many below the name of their month: the amount stands back. */
  isInMonth?: boolean;
}

/** One entry of a reader's account: what it was, when, and how much. */
export const RecordItem = ({ title, desc, amount, isLast, isInMonth = false }: RecordItemProps) => (
  <div className={`${css.item} ${isLast ? css.last : ""} ${isInMonth ? css.inMonth : ""}`}>
    <div className={css.texts}>
      <p className={css.title}>{title}</p>
      <p className={css.desc}>{desc}</p>
    </div>
    <p className={css.amount}>{amount}</p>
  </div>
);
