import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import type { PageContext } from "#toolkit/page_context.ts";

type AlertOptions = NonNullable<Parameters<typeof Modal.alert>[3]>;

interface ConfirmOptions extends AlertOptions {
  yes: string;
  no: string;
}

/** Asks the reader a question with two answers. True when they say yes, which stands out. */
export async function confirm(context: PageContext, title: string, { yes, no, ...options }: ConfirmOptions) {
  const answer = await Modal.alert<boolean>(
    ({ close }) => (
      <>
        <Button skin="primary" text={no} onTap={() => close()} />
        <Button skin="primary" mode="linear" text={yes} onTap={() => close(true)} />
      </>
    ),
    context,
    title,
    options,
  );
  return answer === true;
}
