/*
 * Offers the log-out to a reader who is logged in, and keeps an empty place otherwise. A tap first
 * asks whether teen mode is on: if so, a dialog points to the page where it can be turned off,
 * else a sheet asks again, and only its entry logs out.
 */
import { Button } from "#components/button/button.tsx";
import { confirm } from "#components/confirm/confirm.tsx";
import { Application } from "#core/application.ts";
import { isInTeenMode } from "#core/channels/teen_mode.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin, logout } from "#core/user/user.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./logout_button.module.css";

/** In teen mode nobody logs out, as that would be a way around it. */
async function refuse(context: PageContext) {
  const content = "请先关闭青少年模式，再退出登录";
  const goesThere = await confirm(context, "青少年模式", { content, yes: "前往关闭", no: "我知道了" });
  if (goesThere) void Application.router.navigateTo(context, "/teen-mode");
}

export function LogoutButton() {
  const context = usePageContext();
  const taps = useOneAtATime();
  // Undefined until the answer is there, which draws the empty place just as false does.
  const isSomebody = useOfReader(() => isLogin({ needLogin: false }));
  if (!isSomebody) return <div className={css.place} />;

  const leave = {
    text: "退出登录",
    color: "var(--primary1)",
    onTap(sheet: PageContext) {
      sheet.close();
      Application.router.pop(context);
      // Nobody awaits this promise, so the catch around ask would miss its failure. It is told
      // here, when the settings page has already been popped.
      logout().catch((error) => tellRefusal(error, "退出登录失败，请稍后再试"));
    },
  };
  // Teen mode is asked at the tap and not while drawing, so a change made since the page opened
  // counts.
  const ask = async () => {
    if (await isInTeenMode()) await refuse(context);
    else await Modal.actionSheet(context, [leave], { title: "退出后不会删除历史数据，再次登录可继续用本账号" });
  };
  return (
    <div className={css.button}>
      <Button
        mode="linear"
        skin="primary"
        size="lg"
        width="100%"
        text="退出登录"
        onTap={() => void taps.run(ask).catch(defaultOnError)}
      />
    </div>
  );
}
