import { useNavigate } from "#core/use_navigate.ts";
import css from "./tag_link.module.css";

/** Leads from a page's header to the books of a tag. */
export function TagLink({ tagId, name }: { tagId: string; name: string }) {
  const navigate = useNavigate();
  const open = () => navigate(`/tag/${tagId}`);
  return (
    <button type="button" className={css.tag} onClick={open}>
      {name}
    </button>
  );
}
