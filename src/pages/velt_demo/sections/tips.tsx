/*
 * Shows tip buttons with texts of growing length, and one in the normal type.
 */
import { TipsButton } from "#components/tips/tips_button.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./tips.module.css";

/**
 * The text is also the React key, so each entry must be different.
 */
const TEXTS = ["限时优惠", "首购+券抵5元", "你好呀，今天也要看书", "阿哈哈哈哈哈哈哈哈哈哈哈哈哈哈哈哈~"];

export default function Tips() {
  return (
    <Sample isWide>
      <div className={css.panel}>
        {TEXTS.map((text) => (
          <TipsButton key={text} type="primary" text={text} />
        ))}
        <TipsButton type="normal" text="换个皮肤啦啦啦啦啦啦啦啦啦啦啦啦啦啦啦啦~" />
      </div>
    </Sample>
  );
}
