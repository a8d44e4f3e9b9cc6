import { useEffect, useRef, useState } from "react";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../../services/api.ts";
import type { SupportedRole } from "../../services/models.ts";
import { coloursAt, rankName } from "../looks.ts";
import css from "./role_support_header.module.css";

interface RoleSupportHeaderProps {
  /** How many lists have begun below it: whoever tries one of them again tries this again. */
  starts: number;
}

/** The characters that the reader supports; nothing for others. */
export function RoleSupportHeader(props: RoleSupportHeaderProps) {
  const reader = useReader();
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }));
  return isLoggedIn && <SupportedRoles key={reader} {...props} />;
}

function SupportedRoles({ starts }: RoleSupportHeaderProps) {
  const latest = useLatest();
  const [isShown, setShown] = useState(true);
  const [roles, setRoles] = useState<readonly SupportedRole[]>([]);
  /** The page to load next; 0 after the last. */
  const next = useRef(1);

  const load = async () => {
    if (!next.current) return;
    const pageIndex = next.current;
    await latest.load(
      () => api.getUserSupportRoles(pageIndex),
      ({ data: { items, isLast } }) => {
        next.current = isLast || !items.length ? 0 : pageIndex + 1;
        setRoles((roles) => [...roles, ...items]);
        if (pageIndex === 1 && !items.length) setShown(false);
      },
    );
  };
  const hasFailed = useRef(true);
  const hide = (error: unknown) => {
    ZqLogger.error(`no supported characters: ${error}`);
    hasFailed.current = true;
    setShown(false);
  };
  useEffect(() => {
    if (!hasFailed.current) return;
    hasFailed.current = false;
    setShown(true);
    load().catch(hide);
  }, [starts]);
  if (!isShown) return null;
  return (
    <section className={css.header}>
      <h2 className={css.title}>我支持的角色</h2>
      <div className={css.strip}>
        {roles.map((role, index) => (
          <RoleRankItemWidget key={index} index={index} role={role} />
        ))}
        {roles.length > 0 && (
          <VisibilityWrapper key={roles.length} onVisible={() => void load().catch(hide)}>
            <span className={css.end} />
          </VisibilityWrapper>
        )}
      </div>
    </section>
  );
}

const LONGEST_NAME = 4;

/** A character as a card, with the place in the rank. */
function RoleRankItemWidget({ index, role }: { index: number; role: SupportedRole }) {
  const { roleId, roleName = "", roleRank, rankType, popular } = role;
  return (
    <ReportableLink
      url={`/role/${roleId}?showBook=1`}
      data={new ReportableData({ module: "collected", element: "role", elementType: "roleid", elementId: roleId })}
      className={css.card}
      style={coloursAt(index)}
    >
      <span className={css.rank}>
        {roleRank === 0 ? "未上榜" : rankName(rankType)}
        {roleRank !== 0 && <b>{String(roleRank ?? "").padStart(2, "0")}</b>}
      </span>
      <span className={css.texts}>
        <span className={css.name}>
          {roleName.length > LONGEST_NAME ? `${roleName.slice(0, LONGEST_NAME)}···` : roleName}
        </span>
        <span>
          {Math.trunc(popular.count)}
          {popular.unit}人气
        </span>
      </span>
    </ReportableLink>
  );
}
