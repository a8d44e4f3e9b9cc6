import { type ComponentType, useEffect, useState } from "react";

/** Code splitting: a component that loads at its first use. `React.lazy` would hold it back for some 300 ms. */
export function lazyPage<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  const get = async () => {
    loaded ??= await load();
    return loaded;
  };
  function LazyPage(props: Props) {
    const [Page, setPage] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (Page) return;
      get().then(
        (page) => setPage(() => page),
        (error) => setFailure({ error }),
      );
    }, [Page]);
    if (failure) throw failure.error;
    return Page && <Page {...props} />;
  }
  /** Loads ahead what is sure to be shown. A failure shows when the page does. */
  LazyPage.preload = () => void get().catch(() => undefined);
  return LazyPage;
}
