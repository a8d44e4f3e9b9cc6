import { useEffect, useState } from "react";
import { nativeBridge } from "#core/channels/channels.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { type Field, list, map } from "#core/model/decode.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { PackageProduct } from "#wire/features/benefit_package.ts";
import { DemoButton } from "../components/demo_button.tsx";
import css from "./tools.module.css";

const { appChannel } = nativeBridge;

const fail = (error: unknown) => {
  Toast.show(`err:${error}`);
  console.log(`err:${error}`);
};

async function show(ask: Promise<unknown>, done: string) {
  try {
    const answer = (await ask) ?? "";
    if (typeof answer !== "string") throw new TypeError(`not a text: ${JSON.stringify(answer)}`);
    Toast.show(answer ? `results:${answer}` : done);
    console.log(`results:${answer}`);
  } catch (error) {
    fail(error);
  }
}

/** The coin package as the app sells it: its products, each bought by a tap, and the end of a contract. */
export default function MemberBenefit() {
  const context = usePageContext();
  const [contractCode, setCode] = useState("");
  const [products, setProducts] = useState<PackageProduct[]>([]);
  useEffect(
    () =>
      void appChannel.ask("member.benefit.conflist", list(map as Field<PackageProduct>).required).then((products) => {
        console.log(`results:${JSON.stringify(products)}`);
        setProducts(products);
      }, fail),
    [],
  );
  const end = () =>
    contractCode
      ? void show(appChannel.invoke("member.benefit.contract.delete", { contractCode }), "取消签约成功")
      : Toast.show("输入签约号 contractCode");
  /** Each with the method that readers do not buy it by: it shows what the app makes of that. */
  const pay = (product: PackageProduct) => {
    const method = product.productId.includes("continue")
      ? "member.benefit.monthpay"
      : "member.benefit.monthpay.contract";
    // Covered meanwhile: a second tap would pay again.
    void show(Loading.during(context, appChannel.invoke(method, product), { timeOut: 60 }), "支付成功");
  };
  return (
    <div className={css.tool}>
      <input
        aria-label="签约号"
        placeholder="输入签约号"
        value={contractCode}
        onChange={({ target }) => setCode(target.value)}
      />
      <DemoButton label="解约" onTap={end} />
      <div className={css.products}>
        {products.map((product, i) => (
          <button key={i} type="button" onClick={() => pay(product)}>
            {product.productId}
          </button>
        ))}
      </div>
    </div>
  );
}
