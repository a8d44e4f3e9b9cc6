import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import css from "./fading_sample.module.css";

/** To be scrolled: over a picture the header is white, and swaps its colours on the way. */
export function FadingSample({ isOnPicture }: { isOnPicture: boolean }) {
  const fade = useFade(60, 120);
  return (
    <FadingPage
      fade={fade}
      title="会员卡"
      trailing={<span style={{ padding: 16 }}>交易记录</span>}
      isOnPicture={isOnPicture}
    >
      <div className={css.content}>
        <div ref={fade.start}>往上滑</div>
      </div>
    </FadingPage>
  );
}
