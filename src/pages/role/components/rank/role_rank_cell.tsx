/*
 * Draws one line of a character ranking: the place, the name, the popularity, the book, a voice
 * sample and a button for support. A tap on the cell opens the character, while the book's name,
 * the voice and the button have actions of their own inside it. The book's name and the support
 * button appear only when the role has a bookId, since both build on it. The support button also
 * follows the shared purse, so its text changes with the number of beans.
 */
import { observer } from "mobx-react-lite";
import { PrimaryButton } from "#components/button/primary_button.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { giveRedBean } from "#components/red_beans/give.tsx";
import { purse } from "#components/red_beans/purse.ts";
import { bookReceiver } from "#components/red_beans/receiver.ts";
import { RankNum } from "#components/user_info/user_info.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { RankedRole } from "../../services/models.ts";
import { VoiceButton } from "../voice/voice_button.tsx";
import css from "./role_rank_cell.module.css";

interface RoleRankCellProps {
  /** From 1. */
  rank: number;
  role: RankedRole;
}

/** A character in a rank, whom the reader can hear and support. */
export function RoleRankCell({ rank, role }: RoleRankCellProps) {
  const navigate = useNavigate();
  const { roleId, roleName, popular, bookId, bookName } = role;
  // The query travels with the address, so a character opened from a ranking is marked as one
  // whose book is to be shown.
  const open = () => navigate(`/role/${roleId}?showBook=1`);
  // One report entry serves the whole cell, with the character's id as its element.
  const data = { module: "list", element: "role", elementType: "roleid", elementId: roleId };
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      {(node) => (
        <TapArea className={css.cell} onTap={node.onTap(open)}>
          <RankNum rank={rank} />
          <div className={css.texts}>
            <TapName className={css.name}>{roleName}</TapName>
            <p className={css.popular}>
              {popular.count}
              {popular.unit}人气值
              {bookId && (
                <>
                  <span className={css.dot} />
                  <BookName bookId={bookId} bookName={bookName} />
                </>
              )}
            </p>
            <RoleRankVoiceButton role={role} />
          </div>
          {bookId && <SupportButton bookId={bookId} roleId={roleId} />}
        </TapArea>
      )}
    </Reportable>
  );
}

/**
 * The closing mark has a span apart from the name, so a style that cuts a long name short can
 * still leave the mark standing. The caller has already made sure that there is a bookId.
 */
const BookName = ({ bookId, bookName }: Pick<RankedRole, "bookId" | "bookName">) => (
  <ReportableLink
    url={`/book/${bookId}`}
    data={new ReportableData({ element: "bookcover", elementType: "bookid", elementId: bookId })}
    className={css.book}
  >
    <span className={css.bookName}>《{bookName}</span>
    <span>》</span>
    <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(3)} height={ppx(6)} color="var(--color4)" />
  </ReportableLink>
);

/**
 * The double negation turns a total of 0 into false, which React leaves out instead of printing
 * it. The total and the list are checked separately, because the list may be empty or shorter than
 * the total says: with a total of 12 and one clip in the list, the line has one button and 共12条.
 * Only the first clip can be played from here.
 */
const RoleRankVoiceButton = ({ role: { voiceList, voiceTotal } }: { role: RankedRole }) =>
  !!voiceTotal && (
    <div className={css.voices}>
      {voiceList[0] && <VoiceButton clip={voiceList[0]} look="rank" />}共{voiceTotal}条
    </div>
  );

/** Gives a bean or, to whoever has none, the choice of gifts. */
const SupportButton = observer(function SupportButton({ bookId, roleId }: { bookId: string; roleId?: string }) {
  // Reading purse.count while rendering is what makes the observer draw the button again when the
  // count changes. The count chooses only the text: the tap is the same in both cases, and
  // giveRedBean receives openGifts to use when a gift is to be chosen instead.
  const context = usePageContext();
  // Without a roleId the path simply ends after the slash, as in /role/gift/5/ for book 5.
  const openGifts = () => void hibridge.invoke(`/role/gift/${bookId}/${roleId ?? ""}`);
  return (
    <PrimaryButton
      active
      text={purse.count ? "送红豆x1" : "送礼物"}
      width={ppx(74)}
      height={ppx(30)}
      fontSize={ppx(14)}
      fontFamily="var(--fontSerif)"
      onTap={() => void giveRedBean(context, bookReceiver(bookId, roleId), openGifts)}
    />
  );
});
