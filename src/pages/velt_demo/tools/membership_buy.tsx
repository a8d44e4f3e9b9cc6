import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { getStoreProducts, type StoreProduct } from "#pages/membership/services/store_products.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { call } from "./hibridge.tsx";
import css from "./tools.module.css";

const tell = (error: unknown) => Toast.show(error instanceof HiBridgeResult ? (error.msg ?? "") : String(error));

/** Buys any length of the membership by its id, for whoever connects an app's payment. It pays for real. */
export default function MembershipBuy() {
  const context = usePageContext();
  const [products, setProducts] = useState<StoreProduct[]>();
  const [id, setId] = useState("");
  const isRenewed = id.includes("continue");
  const fetchProducts = async () => {
    try {
      setProducts(await Loading.during(context, getStoreProducts()));
      Toast.show("档位信息获取成功");
    } catch (error) {
      tell(error);
    }
  };
  const buy = async () => {
    const product = products?.findLast(({ productId }) => productId === id);
    if (!product) return Toast.show("输入的档位id不存在");
    const path = isRenewed ? "/member/contract/month/recharge" : "/member/month/recharge";
    try {
      await Loading.during(context, call(path, { productInfo: product.json }), { timeOut: 60 });
      Toast.show("成功开通自动续费会员");
    } catch (error) {
      tell(error);
    }
  };
  return (
    <div className={css.tool}>
      1, 请先拉取档位信息:
      <Button text="拉取档位信息" onTap={() => void fetchProducts()} />
      <label>
        2, 请输入开通档位id:
        <input value={id} onChange={({ target }) => setId(target.value)} />
      </label>
      3, 点击开通会员: {isRenewed && "(自动续费档位)"}
      <Button
        {...{ mode: "linear", skin: "primary", text: "立即开通" }}
        disabled={!products}
        onTap={() => void buy()}
      />
      <pre>{products?.map(({ productId }, i) => `${i + 1}: ${productId}`).join("\n")}</pre>
    </div>
  );
}
