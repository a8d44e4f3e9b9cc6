import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./interaction_view.module.css";

interface VideoFeedSocialChannelIconProps {
  text: string;
  /** What it does, where the text may be a count. */
  label: string;
  isPressed?: boolean;
  image: string;
  data: ConstructorParameters<typeof ReportableData>[0];
  onTap: () => void;
}

/** A white picture over what it does or how often that was done. */
export const VideoFeedSocialChannelIcon = (props: VideoFeedSocialChannelIconProps) => (
  <Reportable data={new ReportableData(props.data)}>
    {(node) => (
      <button
        type="button"
        className={css.icon}
        aria-label={props.text === props.label ? props.label : `${props.label} ${props.text}`}
        aria-pressed={props.isPressed}
        onClick={node.onTap(props.onTap)}
      >
        <ZqImage src={props.image} width={ppx(44)} height={ppx(44)} />
        {props.text}
      </button>
    )}
  </Reportable>
);
