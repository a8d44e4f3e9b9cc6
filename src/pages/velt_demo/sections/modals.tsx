import { Button } from "#components/button/button.tsx";
import { confirm } from "#components/confirm/confirm.tsx";
import { openMedal } from "#components/medal_dialog/medal_dialog.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { InputSheetController } from "#core/modal/input_sheet_controller.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { wait } from "#packages/kt_foundation/wait.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { showOpeningFailed } from "../components/opening_failed.tsx";
import { Sample } from "../components/sample.tsx";
import { picture } from "../services/picture.ts";
import css from "./modals.module.css";

const TEXT = "你已享受过首开月卡6元福利，快去看其他档位福利吧！";

const MEDAL = {
  badgeName: "嗜书如命",
  coverUrl: picture("medal/书/fan1"),
  tip: "读完一百本书",
};

const tell = (result: unknown) => Toast.show(`结果：${result ?? "无"}`);

const buttons = ({ close }: PageContext) => (
  <div className={css.buttons}>
    <Button text="再想想" onTap={() => close()} />
    <Button mode="linear" skin="primary" text="好的" onTap={() => close("好")} />
  </div>
);

const panel = (context: PageContext) => (
  <div className={css.panel}>
    <p>删除后不能恢复，确定删除这条评论吗？</p>
    {buttons(context)}
  </div>
);

const REPLY = { title: "回复评论", placeholder: "说说你的想法", minLength: 5, maxLength: 150, topOffset: 44 };

const comment = (context: PageContext) =>
  new InputSheetController({
    ...REPLY,
    quote: TEXT.repeat(4),
    isAnonymous: false,
    draft: draftOf("demo"),
    async onSubmit() {
      await wait(500);
      Toast.show("发表成功", { context });
    },
  });

const nickname = new InputSheetController({
  title: "修改昵称",
  placeholder: "请输入2~12个汉字、数字或字母",
  minLength: 2,
  maxLength: 12,
  topOffset: 167,
  tip: "90天内可修改一次",
  onSubmit: (text) => Toast.show(text),
});

const retort = (context: PageContext) =>
  new InputSheetController({
    ...REPLY,
    tip: "",
    enableEmoji: true,
    enableDecorate: true,
    onSubmit: () => Toast.show("发表成功", { context }),
  });

export default function Modals() {
  const context = usePageContext();
  const rows = ["编辑", "删除"].map((text) => ({ text, onTap: ({ close }: PageContext) => close(text) }));
  return (
    <>
      <Sample>
        <DemoButton label="dialog" onTap={() => Modal.dialog(() => <div className={css.red} />, context)} />
        <DemoButton label="alert" onTap={() => showOpeningFailed(context)} />
        <DemoButton
          label="bottomSheet"
          onTap={() => Modal.bottomSheet(() => <div className={css.bottom} />, context)}
        />
        <DemoButton label="inputSheet" onTap={() => Modal.inputSheet(context, retort(context))} />
      </Sample>
      <Sample title="Modal.dialog, Modal.alert, confirm">
        <DemoButton label="对话框" onTap={() => Modal.dialog(panel, context).then(tell)} />
        <DemoButton label="勋章" onTap={() => void openMedal(context, MEDAL, undefined, { canShare: true })} />
        <DemoButton
          label="点空白关闭"
          onTap={() => Modal.dialog(panel, context, { closeOnTapBackdrop: true, closeable: false }).then(tell)}
        />
        <DemoButton
          label="提示"
          onTap={() => Modal.alert(buttons, context, "开通失败", { content: TEXT }).then(tell)}
        />
        <DemoButton
          label="是或否"
          onTap={() => confirm(context, "青少年模式", { content: TEXT, yes: "前往关闭", no: "我知道了" }).then(tell)}
        />
        <DemoButton
          label="长提示"
          onTap={() => Modal.alert(buttons, context, "开通失败", { content: TEXT.repeat(40), closeable: true })}
        />
      </Sample>
      <Sample title="Modal.bottomSheet, Modal.actionSheet">
        <DemoButton label="底部弹窗" onTap={() => Modal.bottomSheet(panel, context).then(tell)} />
        <DemoButton
          label="右滑关闭"
          onTap={() => Modal.bottomSheet(panel, context, { closeOnDragToRight: true }).then(tell)}
        />
        <DemoButton label="操作" onTap={() => Modal.actionSheet(context, rows).then(tell)} />
        <DemoButton label="带标题" onTap={() => Modal.actionSheet(context, rows, { title: "这条评论" }).then(tell)} />
      </Sample>
      <Sample title="Modal.inputSheet">
        <DemoButton label="评论" onTap={() => Modal.inputSheet(context, comment(context))} />
        <DemoButton label="昵称" onTap={() => Modal.inputSheet(context, nickname)} />
      </Sample>
      <Sample title="Loading">
        <DemoButton label="两秒" onTap={() => Loading.show(context, { timeOut: 2 })} />
      </Sample>
    </>
  );
}
