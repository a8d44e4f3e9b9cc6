/*
 * Shows a strip of the characters that a logged-in reader supports, and loads further pages as its
 * end comes into view. The first page belongs to the reader and loads through `above`; later pages
 * pile up in state, and the cards are drawn from all of them joined. With no characters, or none
 * loaded yet, it draws nothing.
 */
import { useState } from "react";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { startOf } from "#core/format/text.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Above } from "#core/store/above.ts";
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
  above: Above;
}

/** The characters that the reader supports; nothing for others. */
export function RoleSupportHeader({ above }: RoleSupportHeaderProps) {
  // Another reader means another key, which remounts the strip and drops the pages of the one
  // before.
  return <SupportedRoles key={useReader()} above={above} />;
}

const loadRoles = async (pageIndex: number) => (await api.getUserSupportRoles(pageIndex)).data;
/**
 * Without a login it gives undefined and sends no request.
 */
const loadFirst = async () => ((await isLogin({ needLogin: false })) ? loadRoles(1) : undefined);

function SupportedRoles({ above }: RoleSupportHeaderProps) {
  const latest = useLatest();
  const first = useOfReader(() => above.load(loadFirst()), {
    onFailure: (error) => ZqLogger.error(`no supported characters: ${error}`),
  });
  const [later, setLater] = useState<readonly Awaited<ReturnType<typeof loadRoles>>[]>([]);
  const pages = first ? [first, ...later] : [];
  const roles = pages.flatMap(({ items }) => items);
  const last = pages.at(-1);
  const loadMore = () => {
    // An empty page ends the loading even if it isn't marked as last, or the end of the strip
    // could ask again and again.
    if (!last || last.isLast || !last.items.length) return;
    latest
      .load(
        () => loadRoles(pages.length + 1),
        (page) => setLater([...later, page]),
      )
      .catch((error) => ZqLogger.error(`no more supported characters: ${error}`));
  };
  if (!roles.length) return null;
  return (
    <section className={css.header}>
      <h2 className={css.title}>我支持的角色</h2>
      <div className={css.strip}>
        {roles.map((role, index) => (
          <RoleRankItemWidget key={index} index={index} role={role} />
        ))}
        <VisibilityWrapper key={roles.length} onVisible={loadMore}>
          <span className={css.end} />
        </VisibilityWrapper>
      </div>
    </section>
  );
}

const LONGEST_NAME = 4;

/** A character as a card, with the place in the rank. */
function RoleRankItemWidget({ index, role }: { index: number; role: SupportedRole }) {
  // A rank of 0 or none reads as not ranked and shows no number, while 7 shows as "07". A name of
  // four characters stays whole; a longer one is cut and gets dots. The popularity loses its
  // fraction: 12.9 shows as 12.
  const { roleId, roleName = "", roleRank, rankType, popular } = role;
  return (
    <ReportableLink
      url={`/role/${roleId}?showBook=1`}
      data={new ReportableData({ module: "collected", element: "role", elementType: "roleid", elementId: roleId })}
      className={css.card}
      style={coloursAt(index)}
    >
      <span className={css.rank}>
        {roleRank ? rankName(rankType) : "未上榜"}
        {!!roleRank && <b>{String(roleRank).padStart(2, "0")}</b>}
      </span>
      <span className={css.texts}>
        <span className={css.name}>
          {roleName.length > LONGEST_NAME ? `${startOf(roleName, LONGEST_NAME)}···` : roleName}
        </span>
        <span>
          {Math.trunc(popular.count)}
          {popular.unit}人气
        </span>
      </span>
    </ReportableLink>
  );
}
