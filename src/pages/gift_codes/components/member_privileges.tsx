/*
 * Draws a fixed list of member benefits, with no state and no requests.
 */
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "../gift_exchange_screen.module.css";

/**
 * Each pair is an icon's file name without its ending, and the text below it. The text is also the
 * React key, so no two may be alike.
 */
const PRIVILEGES = [
  ["icon_profile_booklist", "不限兑换本数"],
  ["icon_profile_purchased", "免费阅读"],
  ["icon_profile_checkin", "额外2天免费读"],
];

/** What members get with every code. */
export const MemberPrivileges = () => (
  <section className={css.privileges}>
    <h2>会员专享</h2>
    <ul>
      {PRIVILEGES.map(([icon, text]) => (
        <li key={text}>
          <SvgIcon
            name={`resources/icons/${icon}.svg`}
            width={ppx(44)}
            height={ppx(62)}
            color="linear-gradient(to right, var(--primaryLinear1))"
          />
          {text}
        </li>
      ))}
    </ul>
  </section>
);
