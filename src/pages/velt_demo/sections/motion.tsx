import { useState } from "react";
import { Countdown } from "#components/countdown/countdown.tsx";
import { remainify } from "#components/countdown/remainify.ts";
import { Spinner } from "#components/spinner/spinner.tsx";
import { Switcher } from "#components/switcher/switcher.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";

const remaining = (time: number) => <span>{remainify(time).remainStr}</span>;

export default function Motion() {
  const [isOn, setOn] = useState(true);
  return (
    <>
      <Sample title="Countdown">
        <Countdown duration={93_784_000} builder={remaining} />
        <Countdown duration={10_000} builder={remaining} />
      </Sample>
      <Sample title="Spinner">
        <Spinner size={ppx(16)} />
        <Spinner size={ppx(32)} />
      </Sample>
      <Sample title="Switcher">
        <Switcher value={isOn} onTap={setOn} label="通知" />
        <Switcher value={!isOn} onTap={(isOff) => setOn(!isOff)} label="静音" />
        <DemoButton label="换过来" onTap={() => setOn(!isOn)} />
      </Sample>
    </>
  );
}
