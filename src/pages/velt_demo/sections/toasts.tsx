/*
 * Lists toast variants as rows of a description and a button, each button raising one variant when
 * tapped.
 */
import { Toast } from "#core/modal/toast.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./toasts.module.css";

/**
 * Nine characters, repeated to reach the wanted length: 4 times gives 36, and 1112 times gives
 * 10008, just over the ten thousand that its row announces.
 */
const LONG = "这是一个超长的反馈";
const icon = "resources/icons/right-result.svg";

/**
 * The const assertion keeps "center" as a literal type; a plain string would not fit the style
 * prop.
 */
const look = { width: 80, height: 80, background: "#2196f3", alignContent: "center", textAlign: "center" } as const;
const custom = <div style={look}>占位widget</div>;

export default function Toasts() {
  const context = usePageContext();
  // The tuple type keeps the callback apart from the two strings when a row is destructured. The
  // description is the React key and must be unique, while the button text may repeat.
  const rows: [string, string, () => void][] = [
    ["默认toast", "默认", () => Toast.show("举报成功", { context })],
    ["两行超长反馈", "设定两行", () => Toast.show(LONG.repeat(4), { context, line: 2 })],
    ["任意字数反馈(可设置延迟时间)", "行数任意", () => Toast.show(LONG.repeat(6), { context, delay: 5 })],
    ["有icon的结果反馈", "结果反馈", () => Toast.show("结果反馈", { context, icon })],
    ["无需传入Context", "结果反馈", () => Toast.show("结果反馈", { icon })],
    ["自定义样式(可设置延迟时间)", "任何widget", () => Toast.showCustom(custom, { context, delay: 5 })],
    ["长得放不下", "一万字", () => Toast.show(LONG.repeat(1112))],
  ];
  return (
    <Sample isWide>
      {rows.map(([description, text, onTap]) => (
        <div key={description} className={css.row}>
          {description}
          <DemoButton label={text} onTap={onTap} />
        </div>
      ))}
    </Sample>
  );
}
