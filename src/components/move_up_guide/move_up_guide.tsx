import { useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import css from "./move_up_guide.module.css";

/** Shows twice, over the whole page, that the page is swiped upwards. */
export function MoveUpGuide({ onFinish }: { onFinish?: () => void }) {
  const [isFinished, setFinished] = useState(false);
  const finish = () => {
    setFinished(true);
    onFinish?.();
  };
  if (isFinished) return null;
  return (
    <div className={css.guide}>
      <div className={css.pill} onAnimationEnd={finish}>
        <ZqImage className={css.hand} src="resources/imgs/video_hand.png" />
      </div>
    </div>
  );
}
