import { Toast } from "#core/modal/toast.tsx";
import { appLook } from "#pages/decorate/services/app_look.ts";
import { DefaultTheme } from "#pages/decorate/services/default_themes.ts";
import { checkDarkMode } from "#pages/decorate/shared/dark_mode_notice.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";

/** Day, night and themes, which the app keeps and puts on. */
export default function Looks() {
  const context = usePageContext();
  const wear = async (id: string, isDark: boolean) => {
    if (await checkDarkMode(context, isDark)) await appLook.wearTheme(id);
  };
  return (
    <>
      <Sample title="appLook.wearTheme, after checkDarkMode">
        {DefaultTheme.defaults.map(({ id, name, applyMode }) => (
          <DemoButton key={id} label={name} onTap={() => void wear(id!, applyMode === 2)} />
        ))}
      </Sample>
      <Sample title="appLook.followsPhone, appLook.follow">
        <DemoButton label="跟随手机吗" onTap={async () => Toast.show(String(await appLook.followsPhone()))} />
        <DemoButton label="跟随手机" onTap={() => void appLook.follow(true)} />
      </Sample>
    </>
  );
}
