/*
 * Shows a fixed card with a picture, two lines of text and a button to the square of red packets.
 * It takes no props and loads nothing.
 */
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./cards.module.css";

/** Leads to the red packets of all books. */
export function RedpacketCard() {
  const navigate = useNavigate();
  // Goes there directly, without useReaderTap as in the activity cards: a guest gets to the square
  // too, with no log-in asked for here.
  const open = () => navigate("/redpacket/square");
  return (
    <Reportable data={new ReportableData({ element: "redpacketssquare" })} isVisibleReporter>
      {(node) => (
        <section className={css.redpacket}>
          <ZqImage src="resources/imgs/welfare_redpacket.png" width={ppx(72)} height={ppx(64)} />
          <div className={css.texts}>
            <h2>红包广场</h2>
            <p>月票/收藏红包等你来抢</p>
          </div>
          <Button mode="linear" skin="primary" width={ppx(100)} text="抢红包" onTap={node.onTap(open)} />
        </section>
      )}
    </Reportable>
  );
}
