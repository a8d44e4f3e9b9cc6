import { useEffect, useState } from "react";
import { MarqueeWidget } from "#components/marquee/marquee.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./marquee.module.css";

/** In milliseconds. */
const PAUSE = 200;

/** Comes a moment after its page, and goes once all of it has passed. */
export default function Marquee() {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setVisible, PAUSE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Sample title="MarqueeWidget">
      <div className={css.box}>
        <div className={css.fading} data-visible={isVisible || undefined}>
          <MarqueeWidget delay={1400} onFinish={() => setVisible(false)}>
            <span className={css.text}>The Velt Part of HiBridge for App</span>
          </MarqueeWidget>
        </div>
      </div>
    </Sample>
  );
}
