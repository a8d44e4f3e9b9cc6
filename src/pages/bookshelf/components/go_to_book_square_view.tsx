import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./go_to_book_square_view.module.css";

/** The place for the next book, after the last one: it leads to the store. */
export function GoToBookSquareView({ isWallMode }: { isWallMode: boolean }) {
  const navigate = useNavigate();
  return (
    <button
      type="button"
      className={isWallMode ? css.wall : css.row}
      aria-label="去书城找书"
      onClick={() => navigate("/store")}
    >
      <SvgIcon name="resources/icons/icon_add.svg" width={ppx(isWallMode ? 32 : 20)} color="var(--color5)" />
    </button>
  );
}
