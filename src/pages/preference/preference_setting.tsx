/*
 * Shows the preference picker as a page of its own, with a transparent header over it. Saving
 * closes the page. No onSkip is passed, so the picker has no button to skip.
 */
import { observer } from "mobx-react-lite";
import { ZqHeader } from "#components/header/header.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { PreferencePicker } from "./components/preference_picker.tsx";
import css from "./preference_setting.module.css";

/** What the reader likes to read, from the settings. */
export default observer(function PreferenceSetting() {
  const context = usePageContext();
  // The theme is read while rendering, and the `day` class is added when it isn't dark.
  return (
    <div className={ZqTheme.data.isDark ? css.page : `${css.page} ${css.day}`}>
      <PreferencePicker onSubmit={() => context.close()} />
      <div className={css.header}>
        <ZqHeader backgroundColor="transparent" statusBarType="dark" />
      </div>
    </div>
  );
});
