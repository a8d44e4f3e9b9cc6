import { Button } from "#components/button/button.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./dialogs.module.css";

/** How the saving of all members is reckoned. */
export function DiscountExplain() {
  const { close } = usePageContext();
  return (
    <div className={css.card}>
      <p className={css.explain}>· 根据全部会员用户的每月消费情况计算所得</p>
      <p className={css.explain}>· 读得越多省的越多，你懂的^_^</p>
      <Button mode="linear" skin="primary" width={ppx(100)} text="知道了" onTap={() => close()} />
    </div>
  );
}
