import css from "./tag.module.css";

interface TagWidgetProps {
  text: string;
  /** A colour or a gradient. */
  background: string;
}

/** A small pill with a word in it. */
export const TagWidget = ({ text, background }: TagWidgetProps) => (
  <span className={css.pill} style={{ background }}>
    {text}
  </span>
);

TagWidget.hot = () => <TagWidget text="热评" background="var(--primary1)" />;
TagWidget.author = () => <TagWidget text="作家" background="linear-gradient(to right, var(--primaryLinear1))" />;
