import css from "./author_like_bubble.module.css";

/** Says that the book's author likes what it stands beside. */
export const AuthorLikeBubble = ({ text }: { text: string }) => <span className={css.bubble}>{text}</span>;
