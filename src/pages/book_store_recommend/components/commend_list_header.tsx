import css from "./commend_list_header.module.css";

/** The heading of the feed: a title, or "name|description". */
export function CommendListHeader({ title }: { title: string }) {
  const parts = title.split("|");
  if (parts.length === 1) return <h2 className={css.title}>{title}</h2>;
  return (
    <h2 className={css.rank}>
      {parts[0]}
      <small>{parts.at(-1)}</small>
    </h2>
  );
}
