import { observer } from "mobx-react-lite";
import { EmptyWidget, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { LoadingBody } from "#core/modal/loading_body.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { shelf } from "../services/shelf.ts";
import type { ShelfFollower } from "../shelf_follower.ts";
import type { ShelfView } from "../shelf_view.ts";
import { LoginButton } from "./login_button.tsx";
import css from "./no_books.module.css";

/** Says why no book is to be seen. */
export const NoBooks = observer(({ view, follower }: { view: ShelfView; follower: ShelfFollower }) => {
  if (follower.isLoading) return <LoadingBody />;
  // Books that can't be read, as while another window has them, are not gone, nor are those that only the service knows.
  if (!shelf.isKnown) return <EmptyWidget onTap={follower.retry} />;
  if (view.isFilteredOut) return ScrollerEmpty.normal("没有符合条件的作品");
  return <EmptyShelf isLoggedIn={follower.isLoggedIn} />;
});

/** Leads readers without a book to some, and visitors to their own. */
function EmptyShelf({ isLoggedIn }: { isLoggedIn?: boolean }) {
  const navigate = useNavigate();
  if (!isLoggedIn) return ScrollerEmpty.tail("未登录，登录后将同步账号收藏的作品", { tail: <LoginButton isEmpty /> });
  const leave = () => navigate("/store");
  const tail = (
    <button type="button" className={css.store} onClick={leave}>
      立即去找书 &gt;
    </button>
  );
  return ScrollerEmpty.tail("书架空空的哦~", { tail });
}
