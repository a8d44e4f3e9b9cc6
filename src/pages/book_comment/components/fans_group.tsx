/*
 * Shows a book's leading fans as a single button that opens the full ranking, and nothing if there
 * are none. A fan's rank is just the position in the list plus one, so the list must arrive with
 * the highest first.
 */
import { RankedAvatar } from "#components/avatar/ranked_avatar.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { BookFan } from "../services/models.ts";
import css from "./fans_group.module.css";

/**
 * It holds nothing of the book, so one object serves every render.
 */
const DATA = new ReportableData({ element: "fansrank" });

/** The readers who have done most for a book. It leads to the others. */
export function FansGroup({ fans, bookId }: { fans: readonly BookFan[]; bookId: string }) {
  // The hook stands before the early return, so it also runs when there are no fans and the order
  // of hooks stays the same.
  const navigate = useNavigate();
  if (!fans.length) return null;
  const open = () => navigate(`/book/${bookId}/fanslevel`);
  return (
    <Reportable data={DATA}>
      {(node) => (
        <button type="button" className={css.fans} onClick={node.onTap(open)}>
          <span className={css.title}>作品粉丝</span>
          {fans.slice(0, RankedAvatar.most).map(({ userId, userAvatar }, i) => (
            <RankedAvatar key={userId ?? i} rank={i + 1} avatarUrl={userAvatar} />
          ))}
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} color="var(--color3)" />
        </button>
      )}
    </Reportable>
  );
}
