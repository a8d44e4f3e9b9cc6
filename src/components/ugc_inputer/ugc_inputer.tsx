import { createContext, type ReactNode, use, useEffect, useState } from "react";
import { usePopGuard } from "#toolkit/page_context.ts";
import { UgcInputerController } from "./ugc_inputer_controller.ts";

const CurrentInputer = createContext<UgcInputerController | null>(null);

/** The controller of the `UgcInputer` around this component. */
export function useUgcInputer() {
  const inputer = use(CurrentInputer);
  if (!inputer) throw new Error("There is no UgcInputer above this component.");
  return inputer;
}

interface UgcInputerProps {
  /** Gives the text to begin with, such as one kept earlier. */
  loadInitialText?: () => Promise<string | undefined>;
  /** Gets the text when the reader goes back. */
  onPop?: (text: string) => void;
  children: ReactNode;
}

/** Around the parts with which a reader writes something: they share one text and its limits. */
export function UgcInputer({ loadInitialText, onPop, children }: UgcInputerProps) {
  const [inputer] = useState(() => new UgcInputerController());
  useEffect(() => {
    if (loadInitialText) void inputer.load(loadInitialText());
  }, []);
  usePopGuard(() => {
    if (onPop) inputer.keep(onPop);
    return true;
  });
  return <CurrentInputer value={inputer}>{children}</CurrentInputer>;
}
