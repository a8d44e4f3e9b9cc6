/*
 * Buys a membership in two steps: fetch the store's products, then send the one whose id was typed
 * in. The purchase works from the fetched `products`, and its button stays disabled until they are
 * there. The text area holds a separate, editable list of the ids, and editing it changes nothing
 * about what can be bought.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { MembershipProduct } from "#wire/features/membership.ts";
import { getProducts, reasonOf } from "../services/store.ts";
import { call } from "./hibridge.tsx";
import css from "./tools.module.css";

const tell = (error: unknown) => Toast.show(reasonOf(error));

/** Buys any length of the membership by its id, for whoever connects an app's payment. It pays for real. */
export default function MembershipBuy() {
  const context = usePageContext();
  const [products, setProducts] = useState<MembershipProduct[]>();
  const [id, setId] = useState("");
  const [ids, setIds] = useState("");
  // Worked out from the typed id on every render. It decides both the note beside the third step
  // and the path that `buy` calls.
  const isRenewed = id.includes("continue");
  const fetchProducts = async () => {
    try {
      const found = await Loading.during(context, getProducts());
      // Reached only on success, so a failed fetch leaves the earlier products and ids in place.
      setProducts(found);
      // Products a and b become the lines "1: a" and "2: b", after an empty first line.
      setIds(found.map(({ productId }, i) => `\n${i + 1}: ${productId}`).join(""));
      Toast.show("档位信息获取成功");
    } catch (error) {
      tell(error);
    }
  };
  const buy = async () => {
    // The id must match exactly. If several products share it, the last one is taken.
    const product = products?.findLast(({ productId }) => productId === id);
    if (!product) return Toast.show("输入的档位id不存在");
    const path = isRenewed ? "/member/contract/month/recharge" : "/member/month/recharge";
    try {
      // The bridge's parameters are texts, so the whole product travels as one JSON string.
      await Loading.during(context, call(path, { productInfo: JSON.stringify(product) }), { timeOut: 60 });
      Toast.show("成功开通自动续费会员");
    } catch (error) {
      tell(error);
    }
  };
  return (
    <div className={`${css.tool} ${css.buying}`}>
      <p>1, 请先拉取档位信息:</p>
      <Button text="拉取档位信息" width={ppx(200)} onTap={() => void fetchProducts()} />
      <label>
        2, 请输入开通档位id:
        <input value={id} autoCapitalize="off" onChange={({ target }) => setId(target.value)} />
        <small>请出入开通档位</small>
      </label>
      <p>3, 点击开通会会员: {isRenewed && "(自定续费档位)"}</p>
      <Button
        mode="linear"
        skin="primary"
        text="立即开通"
        width={ppx(200)}
        disabled={!products}
        onTap={() => void buy()}
      />
      <textarea aria-label="档位" rows={12} value={ids} onChange={({ target }) => setIds(target.value)} />
    </div>
  );
}
