import type { ReactNode } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VipBuilder } from "#pages/book_store/shared/vip_button/vip_builder.tsx";
import { VipButton } from "#pages/book_store/shared/vip_button/vip_button.tsx";
import css from "./membership_offer.module.css";

interface MembershipOfferProps {
  /** The page's name in reports. */
  page: string;
  /** Asks whether there is one for this reader, where the page shows more by it. */
  ask?: () => Promise<boolean>;
  /** `bottom` is the room to leave for the button; absent while there is none. */
  children: (bottom?: Size) => ReactNode;
}

const ROOM = `calc(${ppx(44)} + max(16px, var(--insetBottom)))`;

/** A page of books that members read for free: readers who may like that find a way to the membership over its end. */
export const MembershipOffer = ({ page, ask, children }: MembershipOfferProps) => (
  <VipBuilder
    ask={ask}
    builder={(isShown) => (
      <div className={css.page}>
        {children(isShown ? ROOM : undefined)}
        {isShown && (
          <Reportable data={new ReportableData({ page, element: "membership_free" })} isVisibleReporter>
            {(node) => (
              <div className={css.button}>
                <VipButton node={node} />
              </div>
            )}
          </Reportable>
        )}
      </div>
    )}
  />
);
