/*
 * Shows a row of treasure boxes and opens one at a tap. The opening tells the prize, takes over
 * the boxes from the answer and then loads the page anew, all as one run, during which no box can
 * be tapped. The boxes from the answer bridge the time until the page's own arrive, and each box
 * draws itself from its status alone.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import type { NewTreasure } from "../services/models.ts";
import css from "./new_treasure_box.module.css";
import { useRefresh } from "./refresh.ts";
import { RewardModal, tellNoReward } from "./reward_modal.tsx";

/**
 * Any other status, 1 for instance, is one that can be tapped: Box gives it a button instead of a
 * text.
 */
const [CLOSED, OPENED, MISSED] = [0, 2, 3];

/** Boxes that open at their hours. */
export const NewTreasureBox = observer(function NewTreasureBox({ boxes = [] }: { boxes?: readonly NewTreasure[] }) {
  const context = usePageContext();
  const refresh = useRefresh();
  const taps = useOneAtATime();
  /** How they are after an opening, until the page has loaded them anew. */
  const [newer, setNewer] = useState({ than: boxes, boxes });
  // The boxes of the answer count only as long as the prop is the very array they were opened
  // from. When the reload hands in a new array, that one wins, and the state need not be cleared.
  // Without a prop the default is a new empty array at each render, which never matches, so
  // nothing shows.
  const shown = newer.than === boxes ? newer.boxes : boxes;
  /** The prize is paid out once: the boxes stay off until it is known how they are. */
  const open = async () => {
    // A failure is told and the run goes on to the reload: the prize may have been paid out
    // although no answer came.
    const opened = await api.openTreasureBox().catch(tellNoReward);
    const prize = opened?.data.prizeList[0];
    if (prize) Toast.showCustom(<RewardModal number={prize.count} type={prize.type} />, { context });
    // An empty list is passed over, or the whole section would vanish until the reload.
    if (opened?.data.boxList?.length) setNewer({ than: boxes, boxes: opened.data.boxList });
    await refresh();
  };
  if (!shown.length) return null;
  return (
    <section>
      <ModuleTitle title="整点宝箱" />
      <ul className={css.boxes}>
        {shown.map((box, i) => (
          <Box key={i} box={box} isOpening={taps.isRunning} onTap={() => void taps.run(open)} />
        ))}
      </ul>
    </section>
  );
});

interface BoxProps {
  box: NewTreasure;
  /**
   * Shared by all boxes: the request names no box, so one opening turns every button off.
   */
  isOpening: boolean;
  onTap: () => void;
}

function Box({ box: { status, openTime, buttonContent }, isOpening, onTap }: BoxProps) {
  // By status: 0 and 3 show picture 1 faded with a text, 2 shows picture 2 with a text, and the
  // rest show picture 1 in full with the button.
  const isFaded = status === CLOSED || status === MISSED;
  return (
    <Reportable data={new ReportableData({ element: "box", elementType: String(status) })} isVisibleReporter>
      {(node) => (
        <li className={css.box}>
          {openTime}
          <ZqImage
            className={isFaded ? css.faded : css.picture}
            src={`resources/imgs/welfare_box_${status === OPENED ? 2 : 1}.png`}
          />
          {isFaded || status === OPENED ? (
            <span className={css.state}>{buttonContent}</span>
          ) : (
            <Button
              mode="linear"
              skin="primary"
              width={ppx(75)}
              text={buttonContent}
              disabled={isOpening}
              onTap={node.onTap(onTap)}
            />
          )}
        </li>
      )}
    </Reportable>
  );
}
