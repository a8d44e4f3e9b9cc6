import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { decorationUser, type Worn } from "../services/decoration_user.ts";
import type { Bgc, Pendant } from "../services/decorations.ts";
import { isChanging, takeOff } from "../services/worn.ts";
import css from "./worn_preview.module.css";

const REPORTS = { pendant: "default1", bgc: "returndefault" };

/** Something is on, or tried on. */
const isOne = ({ id }: { id?: string }) => !!id && id !== "0";

interface PreviewProps<Item> {
  /** What the reader tries on. */
  item?: Item;
  /** They want to see themselves as they are without it. */
  onRestore: () => void;
}

const RestoreButton = observer(({ kind, onRestore }: { kind: Worn; onRestore: () => void }) => {
  const restore = async () => {
    // Whoever wears nothing only wants what they try on to go.
    if (!isOne(decorationUser.worn(kind))) Toast.show("已恢复默认");
    else if (!(await takeOff(kind))) return;
    onRestore();
  };
  const data = new ReportableData({ element: REPORTS[kind] });
  return (
    <ReportableButton size="min" text="恢复默认" data={data} disabled={isChanging()} onTap={() => void restore()} />
  );
});

/** The reader's head in the frame that they try on, or else wear. */
export const PendantPreview = observer(function PendantPreview({ item, onRestore }: PreviewProps<Pendant>) {
  const shown = item ?? decorationUser.worn("pendant");
  return (
    <div className={css.pendant}>
      <span className={css.head}>
        <Avatar size={60} pendantSize={92} avatarUrl={decorationUser.instance?.avatar} pendantUrl={shown.imgUrl} />
      </span>
      <div className={css.words}>
        <h2>{shown.name || "快去开启更多挂件吧~"}</h2>
        {shown.desc && <p>{shown.desc}</p>}
      </div>
      {isOne(shown) && <RestoreButton kind="pendant" onRestore={onRestore} />}
    </div>
  );
});

/** The head of one of the reader's comments, on what they try on, or else have behind them. */
export const BgcPreview = observer(function BgcPreview({ item, onRestore }: PreviewProps<Bgc>) {
  const shown = item ?? decorationUser.worn("bgc");
  const { avatar, nickName, pendantUrl } = decorationUser.instance ?? {};
  return (
    <div className={css.comment}>
      <Avatar size={24} avatarUrl={avatar} pendantUrl={pendantUrl} />
      <div className={css.words}>
        <h3>{nickName}</h3>
        {isOne(shown) ? (
          <RestoreButton kind="bgc" onRestore={onRestore} />
        ) : (
          <p className={css.hint}>开启你的专属评论装扮~</p>
        )}
      </div>
      <ZqImage src={shown.imgUrl} fit="contain" className={css.ornament} />
    </div>
  );
});
