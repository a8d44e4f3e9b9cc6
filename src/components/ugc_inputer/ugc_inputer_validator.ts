import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import type { UgcInputerController } from "./ugc_inputer_controller.ts";

/** Gives what is wrong with a text, or nothing. */
type Validate = (inputer: UgcInputerController) => string | undefined;

export const UgcInputerValidator = {
  text:
    ({ minMessageTpl = "不能少于%s个字哦", maxMessageTpl = "不能超过%s个字哦" } = {}): Validate =>
    ({ length, minLength, maxLength, allowEmpty }) => {
      if (!allowEmpty && length < minLength) return minMessageTpl.replace("%s", String(minLength));
      if (length > maxLength) return maxMessageTpl.replace("%s", String(maxLength));
      return undefined;
    },

  /** Whether all pass. With a context the reader is told the first thing that is wrong. */
  testAll(inputer: UgcInputerController, validators: readonly Validate[], context?: PageContext) {
    for (const validate of validators) {
      const message = validate(inputer);
      if (!message) continue;
      if (context) Toast.show(message, { context });
      return false;
    }
    return true;
  },
};
