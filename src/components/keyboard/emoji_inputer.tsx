import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Badge } from "#components/badge/badge.tsx";
import { PurchasedEvent } from "#components/events/purchased_event.ts";
import { ZqImage } from "#components/image/image.tsx";
import { Emoji } from "#components/rich_text/emoji.ts";
import { Application } from "#core/application.ts";
import { asset } from "#core/asset.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./emoji_inputer.module.css";
import { EmoticonGrid } from "./emoticon_grid.tsx";
import type { Emoticon, EmoticonPack } from "./emoticon_pack.ts";
import { emoticonStore } from "./emoticon_store.ts";
import { MemberTip } from "./guide_layer.tsx";

interface EmojiInputerProps {
  /** Each time that the reader opens it, what has failed is asked for again. */
  isOpen: boolean;
  onEmoji: (emoji: Emoji) => void;
  onEmoticon: (emoticon: Emoticon) => void;
}

interface TabProps {
  label: string;
  isSelected: boolean;
  onTap: () => void;
  children: ReactNode;
}

const Tab = ({ label, isSelected, onTap, children }: TabProps) => (
  <button type="button" role="tab" aria-label={label} aria-selected={isSelected} className={css.tab} onClick={onTap}>
    {children}
  </button>
);

const EmojiGrid = ({ onEmoji }: Pick<EmojiInputerProps, "onEmoji">) => (
  <div className={css.emojis}>
    {Emoji.emojis.map((emoji) => (
      <button key={emoji.name} type="button" className={css.emoji} onClick={() => onEmoji(emoji)}>
        <img src={asset(emoji.asset)} alt={emoji.desc} decoding="async" />
      </button>
    ))}
  </div>
);

/** Leads to the shop, where readers choose the packs in this keyboard. */
const AddButton = observer(function AddButton({ onBack }: { onBack: () => void }) {
  const context = usePageContext();
  const open = async () => {
    emoticonStore.seeNews();
    await Application.router.navigateTo(context, "/decorate?tab=emoji");
    await emoticonStore.showChosen();
    onBack();
  };
  return (
    <button type="button" className={css.add} aria-label="添加表情包" onClick={() => void open()}>
      <Badge show={emoticonStore.hasNews} size={ppx(6)} offset={[ppx(2), ppx(2)]}>
        <SvgIcon name="resources/icons/emotion_add.svg" width={ppx(16)} />
      </Badge>
    </button>
  );
});

/** The keyboard of emoji and of the reader's packs of emoticons. */
export const EmojiInputer = observer(function EmojiInputer({ isOpen, onEmoji, onEmoticon }: EmojiInputerProps) {
  const { packs } = emoticonStore;
  const [currentId, setCurrentId] = useState<string>();
  const current = packs.find(({ info }) => info.packId === currentId);
  const hasAsked = useRef(false);
  useEffect(() => emoticonStore.seeNews(), []); // an earlier keyboard has told of them
  useEffect(() => {
    if (!isOpen || (hasAsked.current && emoticonStore.isMember !== undefined)) return;
    hasAsked.current = true;
    void emoticonStore.load();
  }, [isOpen]);
  useEffect(() => Application.eventBus.on(PurchasedEvent, () => void emoticonStore.load()), []); // a new member may use them all
  useEffect(() => {
    if (isOpen) for (const pack of packs) pack.load().catch(defaultOnError); // so that a tap on its tab shows its pictures at once
  }, [packs, isOpen]);
  const choose = (pack: EmoticonPack) => {
    setCurrentId(pack.info.packId);
    pack.load().catch(defaultOnError);
  };
  /** A pack that readers have taken out is no longer the chosen one, also when they add it again later. */
  const leaveMissing = () => {
    const isThere = emoticonStore.packs.some(({ info }) => info.packId === currentId);
    if (!isThere) setCurrentId(undefined);
  };
  return (
    <div className={css.keyboard}>
      <div className={css.grid}>
        {current ? (
          <EmoticonGrid key={currentId} pack={current} onEmoticon={onEmoticon} />
        ) : (
          <EmojiGrid onEmoji={onEmoji} />
        )}
      </div>
      <div className={css.strip}>
        <div className={css.tabs} role="tablist">
          <Tab label="表情" isSelected={!current} onTap={() => setCurrentId(undefined)}>
            <SvgIcon name="resources/icons/emoji_keyboard_icon.svg" width={ppx(24)} />
          </Tab>
          {packs.map((pack, i) => (
            <Tab
              key={pack.info.packId}
              label={`表情包${i + 1}`}
              isSelected={pack === current}
              onTap={() => choose(pack)}
            >
              <ZqImage src={pack.info.smallUrl} width={ppx(24)} height={ppx(24)} />
              {pack.isForMembers && <MemberTip />}
            </Tab>
          ))}
        </div>
        <AddButton onBack={leaveMissing} />
      </div>
    </div>
  );
});
