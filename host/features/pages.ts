import type { Feature } from "../page/feature.ts";

/** The screens of the app: where the module hands over URLs and speaks of its containers. */
export default {
  channels: {
    zq_navigator: {
      navigateTo: ({ url }, host) => void host.open(url),
      registPaths: ({ paths }, host) => {
        host.modulePaths = paths;
      },
    },
    page_stack: {
      popNative: async ({ addr, needsAnimation }, host) => {
        await host.close(addr, needsAnimation);
        return true;
      },
      enablePanNavigation: ({ addr, enable }, host) => {
        const screen = host.screens.find(({ address }) => address === addr);
        if (screen) screen.canSwipe = enable;
      },
      overlayNames: () => [],
      configOverlays: () => null,
      currentOverlayTexture: () => null,
    },
  },
} satisfies Feature;
