import { lazyPage } from "#toolkit/lazy_page.tsx";

/** The shop for what readers wear, read on and write with. */
export const decoration = {
  DecoratePreviewScreen: lazyPage(
    async () => (await import("#pages/decorate/decorate_preview_screen.tsx")).DecoratePreviewScreen,
  ),
  DecorateScreen: lazyPage(async () => (await import("#pages/decorate/decorate_screen.tsx")).DecorateScreen),
  EmojiPreview: lazyPage(async () => (await import("#pages/decorate/emoji_preview.tsx")).EmojiPreview),
  MyDecorateScreen: lazyPage(async () => (await import("#pages/decorate/my_decorate_screen.tsx")).MyDecorateScreen),
};
