/*
 * Shows one pile of coins for each level that the server lists, marks the reader's own level and
 * explains it on a tap. Contract and choice decide between the signed and the unsigned list. The
 * index in that list then selects the picture, its height and the place of the explanation. A
 * state flag opens the explanation, and a timer closes it again.
 */
import { type CSSProperties, useEffect, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { PackageInfo } from "../services/api.ts";
import css from "./level_card.module.css";

/** So long the explanation stays, in milliseconds. */
const READING = 1250;
/**
 * Indexes count from 0. MIDDLE has its explanation centred, distances from the right are counted
 * from LAST, and HIGHEST caps the number in the picture's name.
 */
const [MIDDLE, LAST, HIGHEST] = [3, 6, 7];
/** How high a pile of coins is, in sizes of the drawing. */
const heightOf = (coins: number) => 24 + 6 * coins;

/** Under the first or the last piles the explanation begins or ends with them. */
function sideOf(level: number): CSSProperties {
  // Equal margins between left 0 and right 0 centre the box. On either side of it one edge is
  // fixed: level 1 gives left 24, level 5 gives right (6 - 5) * 24 = 24, and level 6 gives right
  // 0.
  if (level === MIDDLE) return { left: 0, right: 0, marginInline: "auto" };
  return level < MIDDLE ? { left: ppx(level * 24) } : { right: ppx((LAST - level) * 24) };
}

/** How the daily coins grow with the time that the package has run. */
export function LevelCard({ info, autoRenew }: { info: PackageInfo; autoRenew: boolean }) {
  const { levelInfo, memberInfo } = info;
  const { status, contractStatus } = memberInfo;
  const { signedItems, unsignedItems, toastMsg } = levelInfo;
  // Without a level -1 matches no index, so no pile is marked and no tap opens the explanation.
  const current = levelInfo.currentLevelIndex ?? -1;
  const [isExplained, setExplained] = useState(false);
  useEffect(() => {
    if (!isExplained) return;
    // Another tap while the explanation is open sets the flag to true again, which is no change,
    // so the effect doesn't restart and the time isn't prolonged. The cleanup stops the timer when
    // the card goes away first.
    const timer = setTimeout(() => setExplained(false), READING);
    return () => clearTimeout(timer);
  }, [isExplained]);

  // While the package runs, the contract that exists decides. Otherwise the box that the reader
  // ticks does, so the list shows what a purchase would bring.
  const isSigned = status === 1 ? contractStatus === 1 : autoRenew;
  /** A contract puts one more coin on each pile. */
  const more = contractStatus === 1 || autoRenew ? 1 : 0;
  // With one coin more, index 0 shows level1.png at a height of 24 + 6 * 1 = 30, and index 7 stays
  // at 7 instead of asking for an eighth picture.
  const coinsAt = (level: number) => Math.min(level + more, HIGHEST);
  return (
    <section className={css.card}>
      <h2>每日领币，如何领更多？</h2>
      <div className={css.area}>
        <p>*领币福利持续越久，每日领币越多</p>
        <p>*一旦中断，每日领币等级重新计算</p>
        <ol className={css.levels}>
          {(isSigned ? signedItems : unsignedItems).map(({ dayRange, returnAmount }, i) => (
            <li key={i} className={i === current ? css.current : undefined}>
              <button
                type="button"
                aria-label={`${dayRange}天，每日${returnAmount ?? "-"}币`}
                onClick={() => i === current && setExplained(!!toastMsg)}
              >
                <ZqImage
                  src={`resources/imgs/level${coinsAt(i)}.png`}
                  width={ppx(24)}
                  height={ppx(heightOf(coinsAt(i)))}
                />
              </button>
              <span className={css.days}>
                {dayRange}
                {i === 0 && "天"}
              </span>
              <span className={css.coins}>{returnAmount}</span>
              {isExplained && i === current && (
                <span className={css.pointer}>
                  <SvgIcon
                    name="resources/icons/hint_icon.svg"
                    width={ppx(14)}
                    height={ppx(6)}
                    color="var(--primary1)"
                  />
                </span>
              )}
            </li>
          ))}
          {isExplained && (
            <li
              className={css.tip}
              style={{ ...sideOf(current), bottom: ppx(36 + heightOf(coinsAt(current)) + 11) }}
              role="status"
            >
              {toastMsg.split("\n").map((line) => (
                <p key={line}>{line}</p>
              ))}
            </li>
          )}
        </ol>
      </div>
    </section>
  );
}
