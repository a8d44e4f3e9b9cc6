/*
 * Shows bubble tips in two forms: three that close on touch and share their content, and one that
 * is closed through a controller.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { BubbleTip, BubbleTipController } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./bubbles.module.css";

export default function Bubbles() {
  // The initialiser runs once per mount, so the tip and its button keep the same controller across
  // renders.
  const [controller] = useState(() => new BubbleTipController());
  const [chosen, setChosen] = useState("无");
  // Each tip shows these rows, and all of them write to one state, so the sample's title names the
  // latest choice whichever tip it came from.
  const rows = (
    <div className={css.rows}>
      {["编辑", "分享", "举报"].map((text) => (
        <button key={text} type="button" onClick={() => setChosen(text)}>
          {text}
        </button>
      ))}
    </div>
  );
  const note = (
    <div className={css.note}>
      点一下，和作者一起写下去
      <Button size="min" mode="linear" skin="primary" text="知道了" onTap={() => controller.close()} />
    </div>
  );
  return (
    <>
      <Sample title={`closeOnTouch: 选了${chosen}`}>
        <div className={css.ends}>
          {["左", "中", "右"].map((place) => (
            <BubbleTip key={place} content={rows} closeOnTouch>
              <span className={css.target}>{place}</span>
            </BubbleTip>
          ))}
        </div>
      </Sample>
      <div className={css.space} />
      <Sample title="controller, shadow">
        <BubbleTip content={note} controller={controller} radius={20} maskColor="var(--maskColor2)" color="#ff6188">
          <span className={css.target}>下面</span>
        </BubbleTip>
      </Sample>
    </>
  );
}
