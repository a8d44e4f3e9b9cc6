import type { ReactNode } from "react";
import { ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { isDebugBuild } from "#core/channels/debug_build.ts";
import { useOfReader } from "#core/user/reader.ts";

/** What could harm a reader whom a link has led here: it needs the app's word that engineers use it. */
export function DebugOnly({ children }: { children: ReactNode }) {
  const isDebug = useOfReader(isDebugBuild);
  if (isDebug === undefined) return null;
  return isDebug ? children : ScrollerEmpty.normal("仅可在调试版应用中使用");
}
