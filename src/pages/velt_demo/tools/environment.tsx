import { useEffect } from "react";
import { usePageContext } from "#toolkit/page_context.ts";
import { setupEnv } from "../console/setup_env.ts";

/** In milliseconds. */
const READING_TIME = 1500;

/** An app keeps to the service that it was built for. */
export default function Environment() {
  const context = usePageContext();
  useEffect(() => {
    setupEnv();
    const timer = setTimeout(context.close, READING_TIME);
    return () => clearTimeout(timer);
  }, [context]);
  return null;
}
