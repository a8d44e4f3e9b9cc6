import { useEffect } from "react";
import { useUgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { UgcInputerEditor } from "#components/ugc_inputer/ugc_inputer_editor.tsx";
import { reportEdit } from "../services/editing.ts";

/** The text of a post. */
export function ContentEditor({ maxLength }: { maxLength: number }) {
  const inputer = useUgcInputer();
  useEffect(() => {
    const report = () => reportEdit("editpost");
    const { field } = inputer;
    field?.addEventListener("click", report);
    return () => field?.removeEventListener("click", report);
  }, [inputer]);
  return <UgcInputerEditor hintText="键盘给你，你敲可爱～(至少5个字，必填)" minLength={5} maxLength={maxLength} />;
}
