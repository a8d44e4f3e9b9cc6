import { observer } from "mobx-react-lite";
import { type MouseEvent, useEffect, useState } from "react";
import { Badge } from "#components/badge/badge.tsx";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

const SEEN = 1;

/** Whether the reader has yet to find this keyboard. Once they have, its dot is gone for good. */
function useNews(name: string) {
  const key = `ugcInputerToolbarSwitchBadge_${name}`;
  const [isNew, setNew] = useState(false);
  useEffect(() => {
    void Storage.getIfReady(key, int.or(0)).then((seen) => setNew(seen !== SEEN));
  }, [key]);
  const see = () => {
    if (!isNew) return;
    setNew(false);
    void Storage.setItem(key, SEEN);
  };
  return { isNew, see };
}

/** Changes between the phone's keyboard and one of ours. */
export const ToolbarSwitch = observer(function ToolbarSwitch({ name, label }: { name: string; label: string }) {
  const inputer = useUgcInputer();
  const { isNew, see } = useNews(name);
  const isOpen = inputer.pickerName === name;
  const isHasty = useHastyTap(String(isOpen));
  const turn = (event: MouseEvent) => {
    if (isHasty(event)) return;
    if (!isOpen) see();
    inputer.pick(isOpen ? "" : name);
  };
  return (
    <button type="button" className={css.switch} aria-label={isOpen ? "键盘" : label} onClick={turn}>
      <Badge show={isNew} size={ppx(6)} offset={[ppx(4), ppx(2)]}>
        <SvgIcon name={`resources/icons/keyboard${isOpen ? "" : `-${name}`}.svg`} width={ppx(24)} />
      </Badge>
    </button>
  );
});
