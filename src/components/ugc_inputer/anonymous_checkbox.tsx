import { observer } from "mobx-react-lite";
import { useUgcInputer } from "./ugc_inputer.tsx";
import { UgcInputerCheckbox } from "./ugc_inputer_toolbar.tsx";

/** Whether the text goes out without the reader's name; the choice is kept with it. */
export const AnonymousCheckbox = observer(function AnonymousCheckbox({ isAtFirst = false }: { isAtFirst?: boolean }) {
  const { draft } = useUgcInputer();
  return (
    <UgcInputerCheckbox
      label="匿名发表"
      value={draft.written.isAnonymous ?? isAtFirst}
      onChanged={(isAnonymous) => draft.change({ isAnonymous })}
    />
  );
});
