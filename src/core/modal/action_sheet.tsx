import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./action_sheet.module.css";

export interface ActionSheetItemProps {
  text: string;
  color?: string;
  /** Closes the sheet itself, by its `context.close()`. */
  onTap: (context: PageContext) => void;
}

/** One row of an action sheet. */
function ActionSheetItem({ text, color, onTap }: ActionSheetItemProps) {
  const context = usePageContext();
  return (
    <button type="button" className={css.item} style={{ color }} onClick={() => onTap(context)}>
      {text}
    </button>
  );
}

const CANCEL: ActionSheetItemProps = {
  text: "取消",
  color: "var(--color3)",
  onTap: (sheet) => sheet.goBack(),
};

export function ActionSheet({ items, title }: { items: readonly ActionSheetItemProps[]; title?: string }) {
  return (
    <div className={css.sheet}>
      {title !== undefined && <h2 className={css.title}>{title}</h2>}
      {[...items, CANCEL].map((item, i) => (
        <ActionSheetItem key={i} {...item} />
      ))}
    </div>
  );
}
