import { useState } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { isLogin } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";

const ADDRESSES = ["/rank?bookType=1", "/modal/medal", "/my", "/book/12", "https://www.example.com/"];

function Broken(): never {
  throw new Error("broken in the gallery");
}

function Fragile() {
  const [isBroken, setBroken] = useState(false);
  if (isBroken) return <Broken />;
  return <DemoButton label="弄坏它" onTap={() => setBroken(true)} />;
}

const logIn = async () => Toast.show((await isLogin()) ? "已登录" : "未登录");

/** Where an address leads, what the app asks of a guest, and what remains of a page when something fails. */
export default function Pages() {
  const context = usePageContext();
  return (
    <>
      <Sample title="a page, a modal page, a tab, the reader, the web">
        {ADDRESSES.map((url) => (
          <DemoButton key={url} label={url} onTap={() => Application.router.navigateTo(context, url)} />
        ))}
      </Sample>
      <Sample title="isLogin">
        <DemoButton label="先登录" onTap={logIn} />
      </Sample>
      <Sample title="a part, a dialog and a page that fail">
        <Guard>
          <Fragile />
        </Guard>
        <DemoButton label="坏弹窗" onTap={() => Modal.dialog(() => <Broken />, context)} />
        <DemoButton label="坏页面" onTap={() => void context.navigator.push({ content: <Broken /> })} />
      </Sample>
    </>
  );
}
