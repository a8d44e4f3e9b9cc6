/*
 * Shows the current kind of comments as a button and opens a bottom sheet to choose another. The
 * component keeps no choice itself: type comes in from the parent, and a tap in the sheet goes
 * back out through onChange. The counts come from countOf while the sheet draws.
 */
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./comment_filter.module.css";

/** The kinds of comments, by the numbers that the service gives them. */
const KINDS = [
  { type: -1, title: "全部", elementId: "all" },
  { type: 1, title: "书评", elementId: "bookcover" },
  { type: 2, title: "本章说", elementId: "chapter" },
  { type: 3, title: "角色评论", elementId: "role" },
  { type: 4, title: "书单评论", elementId: "booklist" },
];

interface CommentFilterProps {
  userId: string;
  /**
   * Must be one of the types in KINDS: the button looks up its title by it and would throw on any
   * other number.
   */
  type: number;
  /** How many there are of a kind. */
  countOf: (type: number) => string;
  /**
   * Also called when the reader taps the kind that is already showing, as the sheet does not
   * compare the two.
   */
  onChange: (type: number) => void;
}

/** Says which comments show, and lets the reader choose others. */
export function CommentFilter({ userId, type, countOf, onChange }: CommentFilterProps) {
  const context = usePageContext();
  const choose = async () => {
    // Waits until the sheet closes. A tap on a kind closes it with that kind's number, the cancel
    // button with no value.
    const chosen = await Modal.bottomSheet<number>(
      ({ close }) => (
        <Reportable data={new ReportableData({ eventType: "P", page: "commentscategory" })} isVisibleReporter>
          <div className={css.sheet}>
            <p className={css.title}>请选择作品类型</p>
            {KINDS.map((kind) => (
              <Reportable
                key={kind.type}
                data={new ReportableData({ page: "commentscategory", pageId: userId, elementId: kind.elementId })}
              >
                {(node) => (
                  <button
                    type="button"
                    className={css.kind}
                    aria-current={kind.type === type}
                    onClick={node.onTap(() => close(kind.type))}
                  >
                    {kind.title}({countOf(kind.type)})
                  </button>
                )}
              </Reportable>
            ))}
            <button type="button" className={css.cancel} onClick={() => close()}>
              取消
            </button>
          </div>
        </Reportable>
      ),
      context,
      { label: "请选择作品类型" },
    );
    // Undefined means that nothing was chosen, so the filter stays as it is. The -1 for all kinds
    // is a choice like the others.
    if (chosen !== undefined) onChange(chosen);
  };
  return (
    <Reportable data={new ReportableData({ element: "allcomments" })}>
      {(node) => (
        <button type="button" className={css.filter} onClick={node.onTap(() => void choose())}>
          {KINDS.find((kind) => kind.type === type)!.title}
        </button>
      )}
    </Reportable>
  );
}
