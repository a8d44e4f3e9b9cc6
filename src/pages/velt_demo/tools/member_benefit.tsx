import { useEffect, useState } from "react";
import { nativeBridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Try } from "../components/try.tsx";
import css from "./tools.module.css";

type Product = { productId: string };
const invoke = nativeBridge.appChannel.invoke.bind(nativeBridge.appChannel) as (
  method: string,
  data?: unknown,
) => Promise<unknown>;

async function show(ask: Promise<unknown>, done: string) {
  try {
    const answer = await ask;
    Toast.show(answer ? `results:${answer}` : done);
  } catch (error) {
    Toast.show(`err:${error}`);
  }
}

/** The coin package as the app sells it: its products, each bought by a tap, and the end of a contract. */
export default function MemberBenefit() {
  const [contractCode, setCode] = useState("");
  const [products, setProducts] = useState<Product[]>([]);
  useEffect(() => {
    invoke("member.benefit.conflist").then(
      (found) => setProducts(found as Product[]),
      (error) => Toast.show(`err:${error}`),
    );
  }, []);
  const end = () =>
    contractCode
      ? void show(invoke("member.benefit.contract.delete", { contractCode }), "取消签约成功")
      : Toast.show("输入签约号 contractCode");
  const pay = (product: Product) => {
    const method = product.productId.includes("continue") ? "monthpay" : "monthpay.contract";
    void show(invoke(`member.benefit.${method}`, product), "支付成功");
  };
  return (
    <div className={css.tool}>
      <input
        aria-label="签约号"
        placeholder="输入签约号"
        value={contractCode}
        onChange={({ target }) => setCode(target.value)}
      />
      <Try text="解约" onTap={end} />
      {products.map((product) => (
        <Try key={product.productId} text={product.productId} onTap={() => pay(product)} />
      ))}
    </div>
  );
}
