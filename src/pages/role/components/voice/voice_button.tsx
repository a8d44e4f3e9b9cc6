/*
 * Draws the button that plays or stops one voice clip. The state lives in `voicePlayer`, not here:
 * a tap asks it to toggle the clip, and as an observer the button redraws when the clip's status
 * changes. That status picks the icon, the spoken label and what stands in the middle.
 */
import { observer } from "mobx-react-lite";
import { type CSSProperties, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { MarqueeWidget } from "#components/marquee/marquee.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { VoiceClip } from "../../services/models.ts";
import { voicePlayer } from "../../services/voice_player.ts";
import css from "./voice_button.module.css";

/**
 * The values are parts of file names, as in `voice_play.svg`, and the keys must cover each status
 * that `statusOf` gives.
 */
const ICONS = { normal: "play", loading: "loading", playing: "stop" };
/**
 * While loading, the label already offers to stop.
 */
const LABELS = { normal: "播放", loading: "停止", playing: "停止" };

interface VoiceButtonProps {
  clip: VoiceClip;
  /** On a character's page, or in a row of a rank. */
  look: "detail" | "rank";
  style?: CSSProperties;
}

/** Plays what a character says, and stops it. */
export const VoiceButton = observer(function VoiceButton({ clip, look, style }: VoiceButtonProps) {
  const context = usePageContext();
  const status = voicePlayer.statusOf(clip);
  // `look` also picks a class in the style sheet by its name, so a new look needs a class there
  // and a size here.
  const iconSize = ppx(look === "detail" ? 12 : 10);
  return (
    <button
      type="button"
      className={`${css.button} ${css[look]}`}
      style={style}
      aria-label={`${LABELS[status]}${clip.actor ?? ""}的配音，${clip.time ?? 0}秒`}
      onClick={(event) => {
        event.stopPropagation(); // the row around it leads to the character
        void voicePlayer.toggle(clip, context);
      }}
    >
      <span className={status === "loading" ? css.turning : undefined}>
        <SvgIcon name={`resources/icons/voice_${ICONS[status]}.svg`} width={iconSize} />
      </span>
      <span className={css.middle}>
        {status === "playing" ? (
          <Playing actor={clip.actor} />
        ) : (
          <ZqImage className={css.wave} src="resources/imgs/role_voice.png" fit="contain" />
        )}
      </span>
      <span className={css.time}>
        {clip.time ?? 0}
        <SvgIcon name="resources/icons/voice_time_dot.svg" width={ppx(4)} height={ppx(6)} />
      </span>
    </button>
  );
});

/** Who speaks, and then how it sounds. */
function Playing({ actor }: { actor?: string }) {
  // This component is mounted just while the clip plays, so each new start shows the actor's name
  // again before the moving wave replaces it.
  const [isNamed, setNamed] = useState(true);
  if (!isNamed) return <ZqImage className={css.wave} src="resources/imgs/role_voice-play.gif" fit="contain" />;
  return (
    <MarqueeWidget className={css.actor} delay={800} onFinish={() => setNamed(false)}>
      {actor}
      {actor && <span className={css.gap} />}
    </MarqueeWidget>
  );
}
