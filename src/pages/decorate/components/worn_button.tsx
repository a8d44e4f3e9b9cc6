import { observer } from "mobx-react-lite";
import { Toast } from "#core/modal/toast.tsx";
import { decorationUser, type Worn } from "../services/decoration_user.ts";
import type { Bgc, Pendant } from "../services/decorations.ts";
import { isChanging, takeOff, wear } from "../services/worn.ts";
import { WayButton } from "./way_button.tsx";
import css from "./worn_button.module.css";

interface WornButtonProps {
  kind: Worn;
  item: Pendant | Bgc;
  /** The reader has had it before. */
  isRenewal: boolean;
  /** It has been put on or taken off. */
  onChange: () => void;
}

/** Stands at the foot of a tab, for the item that is tried on above. */
export const WornButton = observer(function WornButton({ kind, item, isRenewal, onChange }: WornButtonProps) {
  const meetBought = () => {
    decorationUser.wear(kind, item); // the service has put it on already
    Toast.show("购买成功，已自动佩戴");
    onChange();
    return true;
  };
  return (
    <div className={css.foot}>
      <WayButton
        kind={kind}
        item={item}
        isRenewal={isRenewal}
        isBusy={isChanging()}
        look={() => ({ size: "max" })}
        onUse={async () => (await wear(kind, item)) && onChange()}
        onRestore={async () => (await takeOff(kind)) && onChange()}
        onBought={meetBought}
      />
    </div>
  );
});
