import { ColorfulBuilder, ColorfulView } from "#components/colorful_view/colorful_view.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import css from "./colorful.module.css";

const cover = (bookId: number) => new URL(`/books/1/c_${bookId}/180`, location.href).href;
const picture = <ZqImage src={cover(5)} width="180px" height="240px" />;

export default function Colorful() {
  return (
    <>
      <Sample title="ColorfulBuilder">
        <ColorfulBuilder
          url={cover(5)}
          builder={({ bgColor }) => (
            <div className={css.picture} style={{ background: bgColor }}>
              {picture}
            </div>
          )}
        />
      </Sample>
      <Sample title="ColorfulView">
        <ColorfulView url={cover(5)} className={css.picture}>
          {picture}
        </ColorfulView>
        {[1, 2, 3, 4].map((bookId) => (
          <ColorfulView key={bookId} url={cover(bookId)} radius={ppx(4)} className={css.book}>
            <ZqImage src={cover(bookId)} width={ppx(45)} height={ppx(60)} />
            <ColorfulBuilder
              url={cover(bookId)}
              builder={({ color }) => <span className={css.dot} style={{ background: color }} />}
            />
          </ColorfulView>
        ))}
        <ColorfulView color="#7fff6188" className={css.book}>
          #7fff6188
        </ColorfulView>
      </Sample>
    </>
  );
}
