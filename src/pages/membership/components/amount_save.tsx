import { ZqImage } from "#components/image/image.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { memberApi } from "../services/api.ts";
import css from "./dialogs.module.css";

/** What the membership has saved the reader so far. */
export function AmountSave() {
  const saved = useOfReader(async () => (await memberApi.getUpgradeMemberAmount()).data);
  const [whole, part] = (saved?.total || "-").split(".");
  return (
    <div className={css.card}>
      <ZqImage className={css.bird} src="resources/imgs/upgraded_membership_normal_bird.png" />
      <ZqImage className={css.coin} src="resources/imgs/upgraded_membership_gold_coin.png" />
      <h2 className={css.small}>已累计为你节省</h2>
      <p className={css.total}>
        {whole}
        {part !== undefined && <small>.{part}元</small>}
      </p>
      <ul className={css.lines}>
        {saved?.items.map(({ desc, amount }, i) => (
          <li key={i}>
            <span>{desc}</span>
            {amount}元
          </li>
        ))}
      </ul>
    </div>
  );
}
