import { useEffect } from "react";
import { Countdown } from "#components/countdown/countdown.tsx";
import { remainify } from "#components/countdown/remainify.ts";
import { ZqImage } from "#components/image/image.tsx";
import css from "./count_down_banner.module.css";
import { useRefresh } from "./refresh.ts";

const SECOND = 1000;

interface CountDownBannerProps {
  /** What is left of the free days, in milliseconds. */
  countdown: number;
  dateNum?: number;
}

/** How long a newcomer still reads for nothing. */
export const CountDownBanner = ({ countdown, dateNum = 1 }: CountDownBannerProps) => (
  <section className={css.banner}>
    <ZqImage className={css.picture} src="resources/imgs/welfare_banner_bg.png" />
    <div className={css.texts}>
      <p className={css.small}>新手福利·全场女性小说/出版书</p>
      <h2>{dateNum}天免费畅读</h2>
      <CountDown countdown={countdown} />
    </div>
  </section>
);

/** The seconds left, rounded up, so that the time is over for the service too when the count is at zero. */
function CountDown({ countdown }: { countdown: number }) {
  const seconds = Math.trunc(Math.max(0, countdown) / SECOND) + 1;
  return <Countdown duration={seconds * SECOND} builder={(left) => <Parts left={left} />} />;
}

function Parts({ left }: { left: number }) {
  const { remainDays, remainHoursStr, remainMinutesStr, remainSecondsStr } = remainify(left);
  return (
    <p className={css.left}>
      免费剩余<span>{String(remainDays).padStart(2, "0")}</span>天<span>{remainHoursStr}</span>:
      <span>{remainMinutesStr}</span>:<span>{remainSecondsStr}</span>
      {left <= 0 && <AtTheEnd />}
    </p>
  );
}

/** Loads the page anew, once, when the reader sees it: a service that has another clock is not asked again and again. */
function AtTheEnd() {
  const refresh = useRefresh();
  useEffect(() => {
    const timer = setTimeout(() => void refresh(), SECOND);
    return () => clearTimeout(timer);
  }, []);
  return null;
}
