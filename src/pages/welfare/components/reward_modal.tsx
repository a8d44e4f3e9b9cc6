import { ZqImage } from "#components/image/image.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./reward_modal.module.css";

type Look = [unit: string, picture: string, width: number, height: number];

const TYPES: Record<number, Look | undefined> = {
  1: ["墨柚币", "dailytask_zq_icon", 68, 68],
  2: ["张畅读券", "dailytask_cd_ticket", 68, 68],
  3: ["红豆", "dailytask_red_bean", 112, 62],
  4: ["经验", "dailytask_exp_level", 71, 52],
  5: ["天免费阅读", "newtask_free_read", 68, 50],
  6: ["阅读背景", "newtask_read_bg", 40, 56],
};
/** For whatever the service comes to give. */
const OTHER: Look = ["份奖励", "membership_gift_big", 80, 72];

interface RewardModalProps {
  /** 0: how much it is stays open. */
  number: number;
  type?: number;
}

/** Celebrates what the reader has just got. A toast shows it. */
export function RewardModal({ number, type = 0 }: RewardModalProps) {
  const [unit, picture, width, height] = TYPES[type] ?? OTHER;
  return (
    <div className={css.glow}>
      <ZqImage src={`resources/imgs/${picture}.png`} width={ppx(width)} height={ppx(height)} fit="contain" />
      <p className={type === 5 || type === 6 ? css.far : css.amount}>
        {number > 0 ? `已领${number}${unit}` : "领取成功"}
      </p>
      <span className={css.note}>已放入我的账户</span>
    </div>
  );
}

/** Tells why there is none to show: without an answer it may be the reader's all the same. */
export const tellNoReward = (error: unknown) => defaultOnError(error, "出错了，请查看是否已领取");
