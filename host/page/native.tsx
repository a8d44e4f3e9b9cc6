/*
 * Draws a native screen from what the features say about its URL. describe looks up the entry at
 * each render, and Native turns its title, text and buttons into markup.
 */
import { type Feature, findPath, type NativeScreen } from "./feature.ts";
import type { Host } from "./host.ts";
import css from "./native.module.css";

function describe(host: Host, url: string): NativeScreen {
  // Where two features name the same pattern, the later one's entry wins.
  const screens = Object.assign({}, ...host.features.map((feature) => feature.screens));
  const found = findPath<NonNullable<Feature["screens"]>[string]>(screens, url);
  return found ? found.entry(found.parameters, host) : { title: /^\w+:/.test(url) ? "网页" : "原生页面" };
}

/** A screen of the app's own: it says what would be here, and has the buttons that matter. */
export function Native({ host, url }: { host: Host; url: string }) {
  const { title, text, buttons = {} } = describe(host, url);
  return (
    <section className={css.native} aria-label={title}>
      <header>
        <button type="button" aria-label="返回" onClick={() => host.back()}>
          ‹
        </button>
        <h1>{title}</h1>
      </header>
      <code>{url}</code>
      {text && <p>{text}</p>}
      {Object.entries(buttons).map(([label, press]) => (
        <button type="button" key={label} onClick={press}>
          {label}
        </button>
      ))}
    </section>
  );
}
