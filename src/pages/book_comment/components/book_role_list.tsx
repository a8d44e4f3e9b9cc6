/*
 * Draws a book's roles in the order given, each as a button that opens the role's page, and draws
 * nothing at all for an empty list. A role's place comes in two fields that are used apart: the
 * number `bookRank` picks the colour, and the text `bookRankStr` is what the reader sees.
 */
import type { CSSProperties } from "react";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { BookRole } from "../services/models.ts";
import css from "./book_role_list.module.css";

/** The characters of a book, the most liked first. */
export const BookRoleList = ({ roles }: { roles: readonly BookRole[] }) =>
  roles.length > 0 && (
    <section className={css.section}>
      <ModuleTitle title="作品角色" titleSize={ppx(18)} />
      <div className={css.roles}>
        {roles.map((role) => (
          <RoleItem key={role.roleId} item={role} />
        ))}
      </div>
    </section>
  );

/** Places beyond the third share a colour. */
const colorsOf = (rank = 4) => `var(--rankLinear${rank >= 1 && rank <= 3 ? rank : 4})`;

/**
 * A rank of 2 gives `--rankLinear2`, while 7, 0 or a missing rank gives `--rankLinear4`. The shown
 * text is padded to two characters only when it has exactly one: "3" becomes "03", "12" stays, and
 * a missing text stays empty rather than turning into "0".
 */
function RoleItem({ item: { roleId, roleName, bookRank, bookRankStr = "", popular } }: { item: BookRole }) {
  const navigate = useNavigate();
  const open = () => navigate(`/role/${roleId}`);
  const data = new ReportableData({ element: "role", elementType: "roleid", elementId: roleId });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          className={css.role}
          style={{ "--rank": colorsOf(bookRank) } as CSSProperties}
          onClick={node.onTap(open)}
        >
          <span className={css.rank}>
            <small>TOP</small>
            {bookRankStr.length === 1 ? `0${bookRankStr}` : bookRankStr}
          </span>
          <span className={css.texts}>
            <span className={css.name}>{roleName}</span>
            <span className={css.popular}>
              {popular.count}
              {popular.unit}人气
            </span>
          </span>
        </button>
      )}
    </Reportable>
  );
}
