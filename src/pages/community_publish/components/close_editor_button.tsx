import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { mayGoBack } from "#toolkit/route.ts";

/** Closes the page, also when it is its container's last one, unless there is something to ask first. */
export function CloseEditorButton() {
  const context = usePageContext();
  return <ZqHeaderCloseButton onTap={() => mayGoBack(context.route) && context.close()} />;
}
