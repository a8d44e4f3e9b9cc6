/*
 * Fetches what goes with a code and draws it in up to two parts: the author or a slogan, then a
 * banner. With an author, the slogan's words move into the author's block and its picture is not
 * used; without one, picture and words make a block of their own, if either is there. Each part is
 * left out when its data is missing.
 */
import { Avatar } from "#components/avatar/avatar.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "../gift_exchange_screen.module.css";
import { type Advertisement, api } from "../services/api.ts";

interface SloganProps {
  code: string;
  /** What stands above it has come, and will not push it away. */
  isPlaceKnown: boolean;
}

/** Who gives the code away, what they say, and an advertisement. */
export function Slogan({ code, isPlaceKnown }: SloganProps) {
  // The request does not wait for `isPlaceKnown`, so the answer may be ready by the time the place
  // is. The hook also has to stand above the early return, since React needs the same hooks on
  // every render.
  const found = useOfReader(async () => (await api.getSlogan(code)).data);
  if (!found || !isPlaceKnown) return null;
  const { authorInfo, sloganInfo, adList } = found;
  const { img, text } = sloganInfo;
  // Only the first advertisement is used. An empty list gives undefined, which is why `ad` is read
  // with `?.` below.
  const [ad] = adList;
  const author = new ReportableData({ element: "author", elementType: "authorid", elementId: authorInfo?.authorId });
  return (
    <>
      {authorInfo && (
        <Reportable data={author} isVisibleReporter>
          <section className={css.author}>
            <Avatar size={48} avatarUrl={authorInfo.authorImg} />
            <CornerTag text="兑换作品作者" radius={2} />
            <ZqImage src="resources/imgs/write_mark.png" width={ppx(40)} height={ppx(18)} />
            <h2>{authorInfo.authorName}</h2>
            <p>{authorInfo.authorDesc}</p>
            {text && <Words>{text}</Words>}
          </section>
        </Reportable>
      )}
      {!authorInfo && (img || text) && (
        <section className={css.slogan}>
          {img && <ZqImage className={css.figure} src={img} width={ppx(120)} height={ppx(120)} />}
          {text && <Words>{text}</Words>}
        </section>
      )}
      {ad?.adImgUrl && <Banner ad={ad} />}
    </>
  );
}

const Mark = () => <SvgIcon name="resources/icons/quotes.svg" width={ppx(20)} height={ppx(12)} />;
const Words = ({ children }: { children: string }) => (
  <blockquote className={css.words}>
    <Mark />
    <p>{children}</p>
    <Mark />
  </blockquote>
);

/**
 * An advertisement without `adJumpUrl` is still drawn as a button; its tap passes through
 * `node.onTap` as usual and merely navigates nowhere.
 */
function Banner({ ad: { adId, adImgUrl, adJumpUrl } }: { ad: Advertisement }) {
  const navigate = useNavigate();
  const extend1 = { url: adImgUrl };
  const data = new ReportableData({ element: "banner", elementType: "adid", elementId: adId, extend1 });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button type="button" aria-label="活动" onClick={node.onTap(() => adJumpUrl && navigate(adJumpUrl))}>
          <ZqImage className={css.banner} src={adImgUrl} />
        </button>
      )}
    </Reportable>
  );
}
