import { type IframeHTMLAttributes, useEffect, useRef, useState } from "react";

export interface WebViewController {
  /** Adds rules to the shown document. */
  injectStyle(css: string): void;
}

interface OwnDocumentProps extends Pick<IframeHTMLAttributes<HTMLIFrameElement>, "title" | "className"> {
  address: string;
  onLoad: (controller: WebViewController) => void;
  /** A link was tapped; it is not followed by itself. */
  onLink: (url: string, controller: WebViewController) => void;
}

/** First in the document, behind its type. A sandbox without scripts would keep WebKit from telling us of taps as well. */
const WITHOUT_SCRIPTS = `<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'">`;

/** A document that the module carries in itself. It runs no scripts, so it may share our origin, which lets us in. */
export function OwnDocument({ address, onLoad, onLink, ...frameProps }: OwnDocumentProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [text, setText] = useState("");
  useEffect(() => {
    let isGone = false;
    void fetch(address)
      .then((answer) => answer.text())
      .then((loaded) => isGone || setText(loaded.replace(/^(\s*<!doctype[^>]*>)?/i, `$&${WITHOUT_SCRIPTS}`)));
    return () => {
      isGone = true;
    };
  }, [address]);

  const open = () => {
    const page = frame.current!.contentDocument!;
    const controller = {
      injectStyle(rules: string) {
        const style = page.createElement("style");
        style.textContent = rules;
        page.head.append(style);
      },
    };
    page.addEventListener("click", (event) => {
      const link = (event.target as Element).closest("a");
      if (!link?.href) return;
      event.preventDefault();
      const [, anchor] = /^#(.*)/.exec(link.getAttribute("href") ?? "") ?? [];
      if (anchor === undefined) onLink(link.href, controller);
      else page.getElementById(decodeURIComponent(anchor))?.scrollIntoView();
    });
    onLoad(controller);
  };
  return text && <iframe {...frameProps} ref={frame} srcDoc={text} onLoad={open} />;
}
