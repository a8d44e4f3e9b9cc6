/*
 * Shows one of three things for a pack: a way to the membership page, a button that adds or
 * removes the pack, or nothing. The pack's own status and type decide first; for a usable pack,
 * emoticonStore then tells whether it is in the keyboard.
 */
import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { emoticonStore } from "#components/keyboard/emoticon_store.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import css from "./emoji_button.module.css";

interface Pack {
  packId: string;
  smallUrl: string;
  /** 1: for members. */
  type?: number;
  /** 1: the reader may use it. */
  status?: number;
  emojiType?: number;
}

/** Puts a pack into the reader's keyboard, or takes it out. */
export const EmojiButton = observer(function EmojiButton({ pack }: { pack: Pack }) {
  const navigate = useNavigate();
  const choosing = useOneAtATime();
  const { packId, status, type = 0 } = pack;
  const look = { size: "max", mode: "linear", skin: "primary" } as const;
  // A missing status counts as not usable. Of such packs, type 1 leads to the membership page, and
  // a missing type has become 0 and draws nothing.
  if (status !== 1) {
    if (type !== 1) return null;
    const open = () => navigate("/my/upgraded/membership?origin=dressup");
    const data = new ReportableData({ element: "joinmembership", elementType: "readerbg", elementId: packId });
    return (
      <div className={css.button}>
        <ReportableButton {...look} text="开通会员" data={data} isVisibleReporter onTap={open} />
      </div>
    );
  }
  // Before the store is known, a pack that is already there would be offered for adding.
  if (!emoticonStore.isKnown) return null;
  const isAdded = emoticonStore.packs.some(({ info }) => info.packId === packId);
  const choose = () =>
    choosing.run(async () => {
      // Both lines use the isAdded of the render that was tapped, so the toast fits the call even
      // if the store has changed since. A rejected call skips the toast.
      await (isAdded ? emoticonStore.remove(packId) : emoticonStore.add({ ...pack, type }));
      Toast.show(isAdded ? "移除成功" : "添加成功");
    });
  return (
    <div className={css.button}>
      <Button {...look} text={isAdded ? "移除" : "添加"} onTap={() => void choose()} />
    </div>
  );
});
