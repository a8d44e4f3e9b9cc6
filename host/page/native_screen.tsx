/*
 * Shows a native screen whose content may arrive later. contentOf finds the feature's entry for
 * the URL, an effect puts its result into state, and the component renders that with an empty
 * title until then.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { type Feature, findPath, type NativeContent } from "./feature.ts";
import type { Host } from "./host.ts";
import css from "./native_screen.module.css";

/**
 * Being async, it gives the caller a promise whether the entry answers at once or later.
 */
async function contentOf(host: Host, url: string): Promise<NativeContent> {
  const screens = Object.assign({}, ...host.features.map((feature) => feature.screens));
  const found = findPath<NonNullable<Feature["screens"]>[string]>(screens, url);
  return found?.entry(found.parameters, host) ?? { title: /^https?:/.test(url) ? "网页" : "应用页面" };
}

/** A screen of the app's own: it says what would be here, and has the buttons that matter. */
export const NativeScreen = observer(function NativeScreen({ host, url }: { host: Host; url: string }) {
  // paragraphs stays a function that is called during render, so that the observer notices the
  // observables it reads and draws the text again when they change.
  const [{ title, text, paragraphs, buttons = {} }, setContent] = useState<NativeContent>({ title: "" });
  useEffect(() => {
    // Each run of the effect has its own flag. When the URL changes or the screen closes first,
    // the cleanup lowers it, and a late answer for the old URL cannot replace newer content.
    let isOpen = true;
    void contentOf(host, url).then((content) => isOpen && setContent(content));
    return () => {
      isOpen = false;
    };
  }, [host, url]);
  return (
    <section className={css.native} aria-label={title}>
      <header>
        <button type="button" aria-label="返回" onClick={() => host.close()}>
          <svg
            width="9"
            height="16"
            viewBox="0 0 9 16"
            fill="none"
            stroke="currentColor"
            strokeWidth="2"
            aria-hidden="true"
          >
            <path d="M8 1 1 8l7 7" />
          </svg>
        </button>
        <h1>{title}</h1>
      </header>
      <div className={css.content}>
        <code>{url}</code>
        <p>{text}</p>
        {paragraphs?.().map(({ text, count, open }, i) => (
          <p key={i}>
            {text}
            {open && (
              <button type="button" className={css.count} aria-label={`第${i + 1}段段评`} onClick={open}>
                {count}
              </button>
            )}
          </p>
        ))}
      </div>
      <footer>
        {Object.entries(buttons).map(([label, press]) => (
          <button type="button" key={label} onClick={press}>
            {label}
          </button>
        ))}
      </footer>
    </section>
  );
});
