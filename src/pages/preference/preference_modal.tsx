import { PopupPage } from "#components/page/popup_page.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { Modal } from "#core/modal/modal.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import { PreferencePicker } from "./components/preference_picker.tsx";
import css from "./preference_modal.module.css";

/** Asks a new reader what they like, and tells the app whether they have said so once nothing lies over it any more. */
async function ask(context: PageContext) {
  const result = await Modal.bottomSheet<"selected" | "pass">(
    (sheet) => (
      <div className={css.sheet}>
        <PreferencePicker onSkip={() => sheet.close("pass")} onSubmit={() => sheet.close("selected")} />
      </div>
    ),
    context,
    { label: "你的阅读偏好", withSafeArea: false },
  );
  context.close();
  if (result) void hibridge.invoke(`/preference/${result}`);
}

const PreferenceModal = () => <PopupPage open={ask} />;
export default PreferenceModal;
