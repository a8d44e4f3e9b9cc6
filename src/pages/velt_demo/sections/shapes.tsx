/*
 * Shows shape borders, clipping and inner shadows on small samples, and a guide overlay that can
 * be replayed from a button.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Clipper } from "#components/clipper/clipper.tsx";
import { InnerShadow } from "#components/inner_shadow/inner_shadow.tsx";
import { MoveUpGuide } from "#components/move_up_guide/move_up_guide.tsx";
import { customShapeBorder } from "#core/decoration/custom_shape_border.ts";
import { Sample } from "../components/sample.tsx";
import css from "./shapes.module.css";

/**
 * Drawn in a space 20 wide and 24 high: straight sides, then a point at the middle of the bottom
 * edge.
 */
const RIBBON =
  "M0 0L20 0V20.0024C20 20.4348 19.722 20.8182 19.311 20.9528L10 24L0.688962 20.9528C0.27797 20.8182 0 20.4348 0 20.0024L0 0Z";
/**
 * Drawn in a space 375 wide and 80 high, with a bottom edge that curves down to its lowest point
 * at the centre, x 187.5.
 */
const HEADER =
  "M0 0H375V32.414C375 41.893 369.437 50.4219 360.478 53.5172C333.983 62.6707 272.588 80 187.5 80C102.412 80 41.017 62.6707 14.5222 53.5172C5.56291 50.4219 0 41.893 0 32.414V0Z";

export default function Shapes() {
  // The button sets this to true, which mounts the guide, and onFinish sets it back, which
  // unmounts it. The next tap therefore mounts a new guide that starts from its initial state.
  const [isGuided, setGuided] = useState(false);
  return (
    <>
      <Sample title="CustomShapeBoder, Clipper, InnerShadow">
        <span className={css.ribbon} style={customShapeBorder(RIBBON)}>
          1
        </span>
        <Clipper path={HEADER}>
          <div className={css.header} />
        </Clipper>
        <InnerShadow color="#000000a0">
          <div className={css.card}>会员</div>
        </InnerShadow>
        <InnerShadow color="#000000" offset={[1, 1]} blur={1}>
          <span className={css.letters}>书</span>
        </InnerShadow>
      </Sample>
      <Sample title="MoveUpGuide">
        <Button size="sm" text="看一遍" onTap={() => setGuided(true)} />
      </Sample>
      {isGuided && (
        <div className={css.page}>
          <MoveUpGuide onFinish={() => setGuided(false)} />
        </div>
      )}
    </>
  );
}
