import { Book } from "#components/book_item/book.ts";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import { NamedBook } from "#components/rich_text/named_book.ts";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";
import { UgcInputerValidator } from "./ugc_inputer_validator.ts";

interface UgcInputerActionProps {
  label: string;
  /** The icon's name, and its size in the drawing. */
  icon: string;
  width: number;
  height: number;
  onTap: () => void;
}

/** A button of the toolbar. */
const UgcInputerAction = ({ label, icon, width, height, onTap }: UgcInputerActionProps) => (
  <ThrottleGestureDetector milliseconds={1000} label={label} className={css.action} onTap={onTap}>
    <SvgIcon name={`resources/icons/${icon}.svg`} width={ppx(width)} height={ppx(height)} />
  </ThrottleGestureDetector>
);

/** Lets the reader search for a book and name it in the text. */
export function AddBookAction({ most }: { most: number }) {
  const inputer = useUgcInputer();
  const context = usePageContext();
  const add = async () => {
    inputer.pick(inputer.pickerName); // the text gets the book, also when the title was being written
    const book = await openToWrite(context, "/community/sendpost/search");
    if (!(book instanceof Book) || !book.bookId) return;
    const fits = UgcInputerValidator.book(most, book.bookId);
    if (UgcInputerValidator.testAll(inputer, [fits], context))
      inputer.addText(`${new NamedBook(book.bookId, book.bookName)}`);
  };
  return <UgcInputerAction label="添加书籍" icon="book-selector" width={27} height={20} onTap={() => void add()} />;
}
