import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Nav } from "./nav.ts";
import css from "./nav_col5.module.css";

/** Entrances with icons. */
export const NavCol5 = ({ items }: { items: readonly Nav[] }) => (
  <div className={css.row}>
    {items.map(({ title, icon, url }, i) => (
      <ReportableLink
        key={i}
        url={url}
        data={new ReportableData({ element: "navbutton", elementType: title, elementIndex: i })}
        className={css.entrance}
      >
        <ZqImage src={icon} width={ppx(48)} height={ppx(48)} />
        <span className={css.title}>{title}</span>
      </ReportableLink>
    ))}
  </div>
);
