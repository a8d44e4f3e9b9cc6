/*
 * Reads the browser's online state once after mounting; `undefined` until then.
 */
import { useEffect, useState } from "react";

export function useIsOffline() {
  const [isOffline, setIsOffline] = useState<boolean>();
  useEffect(() => setIsOffline(!navigator.onLine), []);
  return isOffline;
}
