import { Application } from "#core/application.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./tag_link.module.css";

/** Leads from a page's header to the books of a tag. */
export function TagLink({ tagId, name }: { tagId: string; name: string }) {
  const context = usePageContext();
  const open = () => void Application.router.navigateTo(context, `/tag/${tagId}`);
  return (
    <button type="button" className={css.tag} onClick={open}>
      {name}
    </button>
  );
}
