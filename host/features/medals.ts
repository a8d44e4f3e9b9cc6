import type { Feature } from "../page/feature.ts";

/** An app lets readers choose here whom they show their medal. */
export default {
  paths: { "/share/shareMedal": ({ title }, host) => void host.open(`/share?${new URLSearchParams({ title })}`) },
} satisfies Feature;
