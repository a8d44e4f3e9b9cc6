import { Avatar } from "#components/avatar/avatar.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { useOfReader } from "#core/user/reader.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../api.ts";
import css from "../gift_exchange_screen.module.css";

/** Who gives the code away, what they say, and an advertisement. */
export function Slogan({ code }: { code: string }) {
  const context = usePageContext();
  const found = useOfReader(async () => (await api.getSlogan(code)).data);
  if (!found) return null;
  const { authorInfo, sloganInfo, adList } = found;
  const [ad] = adList;
  return (
    <>
      {authorInfo && (
        <section className={css.author}>
          <Avatar size={48} avatarUrl={authorInfo.authorImg} />
          <h2>{authorInfo.authorName}</h2>
          <p>{authorInfo.authorDesc}</p>
          <blockquote>{sloganInfo.text}</blockquote>
          {sloganInfo.img && <ZqImage className={css.slogan} src={sloganInfo.img} fit="contain" />}
        </section>
      )}
      {ad?.adImgUrl && (
        <button
          type="button"
          aria-label="活动"
          onClick={() => ad.adJumpUrl && void Application.router.navigateTo(context, ad.adJumpUrl)}
        >
          <ZqImage className={css.banner} src={ad.adImgUrl} />
        </button>
      )}
    </>
  );
}
