import { ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./empty_shelf.module.css";
import { LoginButton } from "./login_button.tsx";

/** Leads readers without a book to some, and visitors to their own. */
export function EmptyShelf({ isLoggedIn }: { isLoggedIn?: boolean }) {
  const context = usePageContext();
  if (!isLoggedIn) return ScrollerEmpty.tail("未登录，登录后将同步账号收藏的作品", { tail: <LoginButton isEmpty /> });
  const leave = () => void Application.router.navigateTo(context, "/store");
  const tail = (
    <button type="button" className={css.store} onClick={leave}>
      立即去找书 &gt;
    </button>
  );
  return ScrollerEmpty.tail("书架空空的哦~", { tail });
}
