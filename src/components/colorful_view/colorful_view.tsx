import { type CSSProperties, type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { type Color, StringColor } from "#core/theme/string_color.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import { ColorfulUtils } from "./colorful_utils.ts";
import css from "./colorful_view.module.css";

interface Colors {
  /** The picture's main colour. */
  color?: Color;
  /** A pale one of the same hue. */
  bgColor?: Color;
}

interface PictureColors {
  url?: string;
  /** A colour text of the service's; then the picture is not looked at. */
  color?: string;
  /** Told what the picture gave. */
  onColor?: (colors: Required<Colors>) => void;
}

interface ColorfulBuilderProps extends PictureColors {
  builder: (colors: Colors) => ReactNode;
}

interface ColorfulViewProps extends PictureColors {
  radius?: Size;
  className?: string;
  children?: ReactNode;
}

const withBackground = (color: Color) => ({ color, bgColor: ColorfulUtils.getBackgroundColorFromColor(color) });

function readText(text: string): Colors {
  try {
    return withBackground(StringColor.from(text));
  } catch {
    return {}; // a text that is no colour gives none
  }
}

function useColors({ url = "", color, onColor }: PictureColors): Colors {
  const [found, setFound] = useState(() => ColorfulUtils.knownColor(url));
  const tell = useEffectEvent((colors: Required<Colors>) => onColor?.(colors));
  useEffect(() => {
    if (color) return;
    let isWanted = true;
    ColorfulUtils.getColorFromUrl(url).then(
      (main) => {
        if (!isWanted) return;
        setFound(main);
        tell(withBackground(main));
      },
      () => {}, // without a colour the view stays as it is
    );
    return () => {
      isWanted = false;
    };
  }, [url, color]);
  if (color) return readText(color);
  return found ? withBackground(found) : {};
}

/** Draws with the colours of a picture, and without any until they are known. */
export const ColorfulBuilder = ({ builder, ...picture }: ColorfulBuilderProps) => builder(useColors(picture));

/** Lays its content on a pale colour of a picture. */
export function ColorfulView({ radius, className = "", children, ...picture }: ColorfulViewProps) {
  const { bgColor } = useColors(picture);
  const opaque = bgColor?.slice(0, 7); // how much shows is the theme's to say
  const style = { borderRadius: radius, "--picture": opaque } as CSSProperties;
  return (
    <div className={`${css.view} ${className}`} style={style}>
      {children}
    </div>
  );
}
