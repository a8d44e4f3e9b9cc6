/*
 * Draws avatars in five sizes, first bare and then with pictures, followed by images in different
 * states of their source.
 */
import { Avatar } from "#components/avatar/avatar.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import { picture } from "../services/picture.ts";

const SIZES = [20, 24, 32, 40, 48];

/**
 * In the second sample every size but 20 gets a pendant picture. The images cover a bundled file,
 * a data URL without any image data, and no src.
 */
export default function Avatars() {
  return (
    <>
      <Sample title="Avatar">
        {SIZES.map((size) => (
          <Avatar key={size} size={size} />
        ))}
      </Sample>
      <Sample title="Avatar, pendantUrl">
        {SIZES.map((size) => (
          <Avatar
            key={size}
            size={size}
            avatarUrl={picture(`avatar/${size}`)}
            pendantUrl={size === 20 ? "" : picture(`pendant/${size}`)}
          />
        ))}
      </Sample>
      <Sample title="ZqImage">
        <ZqImage src="resources/imgs/scroller-error.png" width={ppx(120)} height={ppx(80)} fit="contain" />
        <ZqImage src="data:image/png;base64," width={ppx(120)} height={ppx(80)} />
        <ZqImage width={ppx(40)} height={ppx(80)} />
      </Sample>
    </>
  );
}
