import { observer } from "mobx-react-lite";
import { confirm } from "#components/confirm/confirm.tsx";
import { Switcher } from "#components/switcher/switcher.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { individualization } from "#core/storage/individualization.ts";
import { usePageContext } from "#toolkit/page_context.ts";

interface PrivacySwitchProps {
  choice: "recommend" | "advertisement";
  label: string;
  /** Asked before it goes off. */
  title: string;
  content: string;
}

/** Lets the app make something of what it knows of the reader, or not. It waits until the phone has said what holds. */
export const PrivacySwitch = observer(function PrivacySwitch({ choice, label, title, content }: PrivacySwitchProps) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const value = individualization[choice];
  const turn = async (isOn: boolean) => {
    if (!isOn && !(await confirm(context, title, { content, yes: "确认关闭", no: "暂不关闭" }))) return;
    await individualization.choose(choice, isOn).catch(() => Toast.show("手机没能保存，请稍后重试"));
  };
  if (value === undefined) return null;
  return <Switcher value={value} onTap={(isOn) => void taps.run(() => turn(isOn))} label={label} />;
});
