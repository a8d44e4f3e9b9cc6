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
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import type { NewTreasure } from "../services/models.ts";
import css from "./new_treasure_box.module.css";
import { RewardModal } from "./reward_modal.tsx";

const [CLOSED, OPENED, MISSED] = [0, 2, 3];

/** Boxes that open at their hours. `boxes` is another list after each load of the page. */
export const NewTreasureBox = observer(function NewTreasureBox({ boxes = [] }: { boxes?: readonly NewTreasure[] }) {
  const context = usePageContext();
  const taps = useOneAtATime();
  /** What an opening has brought, until the page brings newer ones. */
  const [newer, setNewer] = useState({ than: boxes, boxes });
  const shown = newer.than === boxes ? newer.boxes : boxes;

  const open = async () => {
    try {
      const { prizeList, boxList } = (await api.openTreasureBox()).data;
      const [prize] = prizeList;
      if (!prize) return;
      Toast.showCustom(<RewardModal number={prize.count} type={prize.type} />, { context });
      setNewer({ than: boxes, boxes: boxList });
    } catch (error) {
      ZqLogger.error(`a box stays closed: ${error}`);
    }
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
  isOpening: boolean;
  onTap: () => void;
}

function Box({ box: { status, openTime, buttonContent }, isOpening, onTap }: BoxProps) {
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
          <Button
            mode="linear"
            skin="primary"
            width={ppx(75)}
            text={buttonContent}
            disabled={isFaded || status === OPENED || isOpening}
            onTap={node.onTap(onTap)}
          />
        </li>
      )}
    </Reportable>
  );
}
