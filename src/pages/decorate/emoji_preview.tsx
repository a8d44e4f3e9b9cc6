/*
 * Shows one pack of emoticons with its name, description, grid and button, tinted with a colour
 * taken from its picture. What is known of the pack comes either from the address or from the
 * service, and `useDetails` hides which. Its `load` is shared: the grid gets it as `loadPack`, and
 * the page calls it on coming back into sight. Picture and pack id are taken from the address in
 * both cases.
 */
import { useRef, useState } from "react";
import { ColorfulBuilder } from "#components/colorful_view/colorful_view.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { emoticonStore } from "#components/keyboard/emoticon_store.ts";
import { Page } from "#components/page/page.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { EmojiButton } from "./components/emoji_button.tsx";
import { EmojiGrid } from "./components/emoji_grid.tsx";
import css from "./emoji_preview.module.css";
import { api } from "./services/api.ts";
import { elements } from "./services/reports.ts";

interface Details {
  name?: string;
  desc?: string;
  type?: number;
  status?: number;
  /** 4: large emoticons. */
  emojiType?: number;
}

interface EmojiPreviewProps extends Details {
  packageId?: string;
  imgUrl?: string;
  /** "0": the address says what there is to know of the pack. */
  isMemberEmoji: string;
}

/** What the pack is. */
function useDetails({ packageId = "", isMemberEmoji, ...given }: EmojiPreviewProps) {
  const context = usePageContext();
  const latest = useLatest();
  // The address is read for the first render only. Otherwise this starts empty, so until an answer
  // comes there is no name or description and the grid has six columns.
  const [details, setDetails] = useState<Details>(isMemberEmoji === "0" ? given : {});
  /** Never fails: the reader is told of it. */
  const load = async () => {
    // Here the address is the whole source, so there is nothing to ask for and the state stays as
    // given.
    if (isMemberEmoji === "0") return;
    const request = latest.load(
      () => api.getEmojiPackById(packageId),
      ({ data }) => setDetails(data.emojiPackInfo ?? {}),
    );
    // The failure is caught here because callers may drop the promise, as `onVisible` does with
    // `void`; without this it would go unhandled.
    await Loading.during(context, request).catch(defaultOnError);
  };
  return { details, load };
}

/** A pack of emoticons, which readers can have in their keyboard. */
export default function EmojiPreview(props: EmojiPreviewProps) {
  const { packageId = "", imgUrl = "" } = props;
  const { details, load } = useDetails(props);
  const { name, desc, emojiType } = details;
  // A ref, as nothing drawn depends on it. It stays true after the first time out of sight, so
  // each later return loads again, while the first appearance doesn't.
  const wasHidden = useRef(false);
  useOfReader(() => emoticonStore.beginChoice(), { isFresh: true, onFailure: defaultOnError });
  const onInvisible = () => {
    wasHidden.current = true;
  };
  const onVisible = () => {
    if (wasHidden.current) void load(); // the reader may have become a member
  };
  const data = new ReportableData({ eventType: "P", page: "dressup", element: elements.emoji });
  return (
    <Reportable data={data} isVisibleReporter>
      <VisibilityWrapper onVisible={onVisible} onInvisible={onInvisible}>
        <ColorfulBuilder
          url={imgUrl}
          builder={({ bgColor = "transparent" }) => {
            // Used on the page and again on the body. Until the picture has given a colour,
            // `bgColor` is transparent and so is the mix.
            const tint = `color-mix(in srgb, ${bgColor} var(--tint), transparent)`;
            return (
              <Page backgroundColor={tint}>
                <div className={css.body} style={{ background: tint }}>
                  <div className={css.head}>
                    <div className={css.words}>
                      <h1>{name}</h1>
                      <p>{desc}</p>
                    </div>
                    <ZqImage src={imgUrl} className={css.picture} />
                  </div>
                  <div className={css.panel}>
                    <EmojiGrid packId={packageId} columns={emojiType === 4 ? 4 : 6} loadPack={load} />
                    <EmojiButton pack={{ ...details, packId: packageId, smallUrl: imgUrl }} />
                  </div>
                </div>
              </Page>
            );
          }}
        />
      </VisibilityWrapper>
    </Reportable>
  );
}
