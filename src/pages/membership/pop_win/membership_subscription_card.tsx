import { ZqImage } from "#components/image/image.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { parseImageSize } from "#core/format/text.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { OpenButton } from "./open_button.tsx";
import css from "./pop_win_sheet.module.css";
import { heightOf, type PopWinPlace, PopWinSheet } from "./pop_win_sheet.tsx";
import { useBoughtElsewhere } from "./use_bought_elsewhere.ts";
import { useNewReader } from "./use_new_reader.ts";

interface MembershipSubscriptionCardProps {
  openText: string;
  imageUrl: string;
  place: PopWinPlace;
}

/** Leads to the membership's page, and goes when the reader comes back from there as a member. */
export function MembershipSubscriptionCard({ openText, imageUrl, place }: MembershipSubscriptionCardProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const isBought = useBoughtElsewhere();
  const newReader = useNewReader(2, useOneAtATime());
  const { bookId, chapterId, inReader } = place;
  const data = { eventType: "E", page: "leadwindows", pageType: inReader ? "reader" : "bookstore" } as const;
  const { height } = parseImageSize(imageUrl);
  return (
    <VisibilityWrapper onRevisible={() => (isBought.current ? context.close("bought") : newReader.ask())}>
      <PopWinSheet inReader={inReader}>
        <Reportable data={new ReportableData({ ...data, extend1: { issix: "0" } })} isVisibleReporter>
          <ZqImage className={css.picture} src={imageUrl} height={heightOf(height || 218)} />
          <OpenButton
            data={
              new ReportableData({ element: "subscribechapter", pageId: bookId, module: chapterId, elementId: "0" })
            }
            text={openText}
            onTap={() => navigate("/my/upgraded/membership")}
          />
        </Reportable>
      </PopWinSheet>
    </VisibilityWrapper>
  );
}
