import { observer } from "mobx-react-lite";
import { hideUntilLoaded } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./emoticon_grid.module.css";
import type { Emoticon, EmoticonPack } from "./emoticon_pack.ts";
import { emoticonStore } from "./emoticon_store.ts";
import { GuideLayer } from "./guide_layer.tsx";

interface EmoticonGridProps {
  pack: EmoticonPack;
  onEmoticon: (emoticon: Emoticon) => void;
}

function MemberGuide() {
  const context = usePageContext();
  const open = async () => {
    await Application.router.navigateTo(context, "/my/upgraded/membership");
    await emoticonStore.load();
  };
  return (
    <GuideLayer name="表情包" desc="开通会员即可使用本套表情评论" buttonText="成为会员" onTap={() => void open()} />
  );
}

/** The pictures of one pack. */
export const EmoticonGrid = observer(function EmoticonGrid({ pack, onEmoticon }: EmoticonGridProps) {
  const { emoticons, info, isBig, isForMembers } = pack;
  const { isMember } = emoticonStore;
  const context = usePageContext();
  const asking = useOneAtATime(); // each load overtakes the one before
  const tap = (emoticon: Emoticon) => {
    if (!isForMembers || isMember !== undefined) return onEmoticon(emoticon);
    void asking.run(async () => {
      await emoticonStore.load();
      if (emoticonStore.isMember && context.isInFront) onEmoticon(emoticon);
    });
  };
  return (
    <>
      <div className={`${css.grid} ${isBig ? css.big : ""}`}>
        {emoticons.map((emoticon) => (
          <Reportable
            key={emoticon.emojiId}
            data={
              new ReportableData({ page: "edit", pageId: info.packId, element: "emoji", elementId: emoticon.emojiId })
            }
            isVisibleReporter
          >
            {(node) => (
              <button type="button" className={css.cell} onClick={node.onTap(() => tap(emoticon))}>
                <img
                  src={`${emoticon.url}?imageMogr2/format/webp`}
                  alt=""
                  loading="lazy"
                  decoding="async"
                  onError={hideUntilLoaded}
                />
                <span>{emoticon.alt}</span>
              </button>
            )}
          </Reportable>
        ))}
      </div>
      {isForMembers && isMember === false && <MemberGuide />}
    </>
  );
});
