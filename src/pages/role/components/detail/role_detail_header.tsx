/*
 * Lays out a character's profile from one RoleDetail: name and badges, description, figures and
 * fans, then the book and the voices. Everything here is drawn from the role it is given; nothing
 * is loaded or kept in state. The book needs both showBook and a book in the role, and the voices
 * need at least one clip. A missing or empty description is replaced by a stock phrase.
 */
import { RankedAvatar } from "#components/avatar/ranked_avatar.tsx";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { openMedal } from "#components/medal_dialog/medal_dialog.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { RoleDetail } from "../../services/models.ts";
import { coloursAt } from "../looks.ts";
import { VoiceButton } from "../voice/voice_button.tsx";
import css from "./role_detail_header.module.css";
import { RoleRankWidget } from "./role_rank_widget.tsx";

const Arrow = () => (
  <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(3)} height={ppx(6)} color="var(--color4)" />
);

/** Who a character is, above what readers say. */
export const RoleDetailHeader = ({ role, showBook }: { role: RoleDetail; showBook: boolean }) => (
  <>
    <div className={css.block}>
      <RoleNameWidget role={role} />
      <p className={css.about}>{role.roleDesc || "TA很神秘~"}</p>
      <RoleRankWidget role={role} />
      <RoleFansWidget role={role} />
    </div>
    <div className={css.band} />
    {showBook && <ItemRoleBookWidget book={role.book} />}
    <RoleVoicesWidget role={role} />
  </>
);

/**
 * Each badge is a button that opens its medal. The fields are renamed while they are taken apart,
 * because openMedal receives them as badgeName, coverUrl and tip. The name also serves as the
 * button's label for screen readers, since its only content is a picture.
 */
function RoleNameWidget({ role: { roleName, roleBadgeList } }: { role: RoleDetail }) {
  const context = usePageContext();
  return (
    <div className={css.name}>
      <h2>{roleName}</h2>
      {roleBadgeList.map(({ roleBadgeName: badgeName, roleBadgeImg: coverUrl, roleBadgeDesc: tip }, i) => (
        <button
          key={i}
          type="button"
          aria-label={badgeName}
          onClick={() => void openMedal(context, { badgeName, coverUrl, tip }, "知道了")}
        >
          <ZqImage className={css.badge} src={coverUrl} fit="contain" />
        </button>
      ))}
    </div>
  );
}

/**
 * The whole strip is one button to the page of fans, whether or not there are any. Without fans it
 * shows the rule for getting into the team, otherwise their avatars. The list's order is taken as
 * the ranking: the entry at index 0 gets rank 1, and at most RankedAvatar.most of them are shown.
 */
function RoleFansWidget({ role: { roleId, roleFansGroup: fans } }: { role: RoleDetail }) {
  const navigate = useNavigate();
  const open = () => navigate(`/role/${roleId}/fans`);
  return (
    <Reportable data={new ReportableData({ element: "backupteam" })}>
      {(node) => (
        <button type="button" className={css.fans} onClick={node.onTap(open)}>
          <span className={css.title}>后援天团</span>
          {!fans.length && <span className={css.rule}>最低1000粉丝值，总粉丝值排名前10进团</span>}
          {fans.length > 0 && (
            <span className={css.team}>
              {fans.slice(0, RankedAvatar.most).map(({ userId, userAvatar, pendantUrl }, i) => (
                <RankedAvatar key={userId ?? i} rank={i + 1} avatarUrl={userAvatar} pendantUrl={pendantUrl} />
              ))}
            </span>
          )}
          <Arrow />
        </button>
      )}
    </Reportable>
  );
}

/**
 * Draws its own closing band, so when there is no book the band goes too and no two bands stand
 * next to each other. The parent therefore needs to check only showBook.
 */
function ItemRoleBookWidget({ book }: Pick<RoleDetail, "book">) {
  if (!book) return null;
  // The id may be missing from the book. The report then carries an empty string in its place.
  const { bookId, bookName, authorName } = book;
  return (
    <>
      <ReportableLink
        url={`/book/${bookId}`}
        data={new ReportableData({ element: "bookcover", elementType: "bookid", elementId: bookId ?? "" })}
        className={css.book}
      >
        <BookCover bookId={bookId} width={42} />
        <span className={css.bookTexts}>
          <span className={css.bookName}>{bookName}</span>
          <span className={css.authorName}>{authorName}</span>
        </span>
        作品
        <Arrow />
      </ReportableLink>
      <div className={css.band} />
    </>
  );
}

/**
 * The comparison yields false for an empty list, which React leaves out; a bare length would put a
 * 0 on the page. Like the book, this section brings its own band. Colours go by position: the
 * clips at indexes 0 to 3 get a pair each, and the one at index 4 gets the same pair as index 3.
 */
const RoleVoicesWidget = ({ role: { voiceList } }: { role: RoleDetail }) =>
  voiceList.length > 0 && (
    <>
      <section className={css.voices}>
        <h2 className={css.title}>角色有声</h2>
        <div className={css.strip}>
          {voiceList.map((clip, i) => (
            <VoiceButton key={i} clip={clip} look="detail" style={coloursAt(i)} />
          ))}
        </div>
      </section>
      <div className={css.band} />
    </>
  );
