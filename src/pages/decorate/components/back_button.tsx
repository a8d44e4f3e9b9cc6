import { Button } from "#components/button/button.tsx";
import { Application } from "#core/application.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/** The way back from a page without a header. */
export function BackButton() {
  const context = usePageContext();
  const goBack = () => Application.router.pop(context);
  return <Button mode="linear" size="lg" skin="hollow" width={ppx(64)} text="返回" onTap={goBack} />;
}
