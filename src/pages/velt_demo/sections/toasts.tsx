import { Toast } from "#core/modal/toast.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Sample } from "../components/sample.tsx";
import { Try } from "../components/try.tsx";

const LONG = "这是一个超长的反馈";
const ICON = "resources/icons/right-result.svg";

export default function Toasts() {
  const context = usePageContext();
  return (
    <Sample title="Toast">
      <Try text="默认" onTap={() => Toast.show("举报成功", { context })} />
      <Try text="设定两行" onTap={() => Toast.show(LONG.repeat(4), { context, line: 2 })} />
      <Try text="行数任意" onTap={() => Toast.show(LONG.repeat(6), { context, delay: 5 })} />
      <Try text="一万字" onTap={() => Toast.show(LONG.repeat(1112))} />
      <Try text="结果反馈" onTap={() => Toast.show("结果反馈", { icon: ICON })} />
      <Try
        text="任何内容"
        onTap={() => Toast.showCustom(<span style={{ color: "var(--primary1)" }}>占位</span>, context)}
      />
    </Sample>
  );
}
