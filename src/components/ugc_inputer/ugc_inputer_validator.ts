import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import type { UgcInputerController } from "./ugc_inputer_controller.ts";

/** Gives what is wrong with a text, or nothing. */
export type Validate = (inputer: UgcInputerController) => string | undefined;

/** Long texts, such as posts, may hold ten times as much of everything. */
const LONG = 3000;

export const UgcInputerValidator = {
  text:
    ({ minMessageTpl = "不能少于%s个字哦", maxMessageTpl = "不能超过%s个字哦" } = {}): Validate =>
    ({ length, minLength, maxLength, allowEmpty }) => {
      if (!allowEmpty && length < minLength) return minMessageTpl.replace("%s", String(minLength));
      if (length > maxLength) return maxMessageTpl.replace("%s", String(maxLength));
      return undefined;
    },

  /** Whether there are too many emoji, or too many for one more. */
  emoji:
    ({ isAdding = false } = {}): Validate =>
    ({ maxLength, result }) => {
      const most = maxLength > LONG ? 1000 : 100;
      if (isAdding) return result.emojis.length >= most ? `当前表情最多支持发${most}个` : undefined;
      return result.emojis.length > most ? `最多添加${most}个Emoji` : undefined;
    },

  /** The same for pictures. */
  emoticon:
    ({ isAdding = false } = {}): Validate =>
    ({ maxLength, result }) => {
      const most = maxLength > LONG ? 100 : 10;
      if (isAdding) return result.imgs.length >= most ? `当前表情最多支持发${most}个` : undefined;
      return result.imgs.length > most ? `最多添加${most}个图片表情` : undefined;
    },

  /** Whether there are too many books or one twice, or whether one more with this id would be. */
  book:
    (most: number, newBookId?: string): Validate =>
    ({ result }) => {
      const isAdding = newBookId !== undefined;
      if (isAdding && result.hasBook(newBookId)) return "该书籍已添加";
      if (result.books.length + Number(isAdding) > most) return `${most === 1 ? "仅支持" : "最多"}添加${most}本书`;
      return !isAdding && result.firstDuplicateBook ? "请删除重复的书籍" : undefined;
    },

  /** Whether all pass. With a context the reader is told the first thing that is wrong. */
  testAll(inputer: UgcInputerController, validators: readonly Validate[], context?: PageContext) {
    if (context) inputer.draft.catchUp();
    for (const validate of validators) {
      const message = validate(inputer);
      if (!message) continue;
      if (context) Toast.show(message, { context });
      return false;
    }
    return true;
  },
};
