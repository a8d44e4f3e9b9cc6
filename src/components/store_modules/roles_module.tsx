import { ReportableLink } from "#components/link/reportable_link.tsx";
import { by, model, readItems, text } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./roles_module.module.css";

/** A character of a book. */
class Role extends model({
  roleName: text,
  bookName: text,
  /** Can be heard speaking. */
  hasVoice: by((found) => found === true),
}) {}

const SHOWN = 3;

interface RolesModuleProps {
  module?: string;
  maleRoles: readonly Role[];
  femaleRoles: readonly Role[];
}

/** The most loved characters, men beside women. */
export const RolesModule = ({ module, maleRoles, femaleRoles }: RolesModuleProps) => (
  <div className={css.cards}>
    <Roles module={module} type="1" title="男主榜" roles={maleRoles} />
    <Roles module={module} type="2" title="女主榜" roles={femaleRoles} />
  </div>
);

type RolesOptions = { module?: string } & Record<"maleRoles" | "femaleRoles", readonly unknown[]>;

RolesModule.build = ({ module, maleRoles, femaleRoles }: RolesOptions) => (
  <RolesModule
    module={module}
    maleRoles={readItems(maleRoles, (role) => Role.decode(role))}
    femaleRoles={readItems(femaleRoles, (role) => Role.decode(role))}
  />
);

interface RolesProps {
  module?: string;
  /** The rank's number in its address. */
  type: string;
  title: string;
  roles: readonly Role[];
}

const Roles = ({ module, type, title, roles }: RolesProps) => (
  <ReportableLink
    url={`/role/rank/${type}`}
    data={new ReportableData({ module, element: "rolelist", elementType: type })}
    className={css.card}
  >
    <span className={css.title}>{title}</span>
    {roles.slice(0, SHOWN).map(({ roleName, bookName, hasVoice }, i) => (
      <span key={i} className={css.role}>
        <span className={css.rank}>{i + 1}</span>
        <span className={css.line}>
          <span className={css.name}>{roleName}</span>
          {hasVoice && <SvgIcon name="resources/icons/voice.svg" width={ppx(12)} color="var(--primary1)" />}
        </span>
        {bookName && (
          <span className={`${css.line} ${css.book}`}>
            《<span className={css.name}>{bookName}</span>》
          </span>
        )}
      </span>
    ))}
  </ReportableLink>
);
