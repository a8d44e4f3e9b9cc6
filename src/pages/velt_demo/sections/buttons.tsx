/*
 * Shows the buttons in their looks, sizes and states. Most samples are static; the counter, the
 * ranking choice and the follow buttons react to taps.
 */
import { useState } from "react";
import { Button, type ButtonProps } from "#components/button/button.tsx";
import { PrimaryButton } from "#components/button/primary_button.tsx";
import { FollowButton } from "#components/follow_button/follow_button.tsx";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";

const look = { mode: "linear", skin: "primary" } as const;
/**
 * Adds one entry per size that shows its own name. The text is also the React key further down, so
 * no two entries may share it.
 */
const LOOKS: ButtonProps[] = [
  { text: "default" },
  { text: "disabled", disabled: true },
  { text: "rect", corner: "rect" },
  ...(["min", "sm", "md", "lg", "max"] as const).map((size) => ({ ...look, text: size, size })),
];
const SKINS: ButtonProps["skin"][] = ["primary", "normal", "hollow"];

/**
 * Keeps the chosen text as state, so exactly one of the three is active: tapping 周榜 turns 日榜 off.
 */
function Choices() {
  const [chosen, setChosen] = useState("日榜");
  return ["日榜", "周榜", "月榜"].map((text) => (
    <PrimaryButton
      key={text}
      text={text}
      active={text === chosen}
      fontSize={ppx(14)}
      width={ppx(72)}
      height={ppx(28)}
      onTap={() => setChosen(text)}
    />
  ));
}

export default function Buttons() {
  const [count, setCount] = useState(0);
  // Shared by most of the buttons below, the disabled ones included. The count is shown only on
  // the 点了 button, so that is where a tap on another one can be seen.
  const tap = () => setCount(count + 1);
  // The follow buttons get promises that settle after half a second: the first and third resolve,
  // while the second rejects to play a failed request.
  return (
    <>
      {LOOKS.map((look) => (
        <Sample key={look.text}>
          <Button {...look} />
        </Sample>
      ))}
      {(["linear", "outline"] as const).map((mode) => (
        <Sample key={mode} title={`${mode}: primary, normal, hollow`}>
          {SKINS.map((skin) => (
            <Button key={skin} mode={mode} skin={skin} text="加入书架" onTap={tap} />
          ))}
        </Sample>
      ))}
      <Sample title="max, subText">
        <Button size="max" mode="linear" skin="primary" text="立即开通" subText="首月仅需6元" onTap={tap} />
      </Sample>
      <Sample title="disabled, disabledColor, rect, width">
        <Button mode="linear" skin="primary" text="活动已结束" disabled onTap={tap} />
        <Button mode="linear" skin="primary" text="活动已结束" disabled disabledColor="var(--color5)" onTap={tap} />
        <Button corner="rect" text="重试" size="sm" onTap={tap} />
        <Button width={ppx(58)} size="min" text={`点了${count}`} onTap={tap} />
      </Sample>
      <Sample title="FollowButton: works, fails, can't be undone">
        <FollowButton isFollowed={false} canUnfollow onChange={() => wait(500)} />
        <FollowButton isFollowed={false} canUnfollow onChange={() => wait(500).then(() => Promise.reject())} />
        <FollowButton isFollowed canUnfollow={false} onChange={() => wait(500)} />
      </Sample>
      <Sample title="PrimaryButton">
        <Choices />
      </Sample>
    </>
  );
}
