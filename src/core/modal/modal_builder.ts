import type { ReactNode } from "react";
import type { PageContext } from "#toolkit/page_context.ts";

/** Makes a pop-up's content. It gets the pop-up's own context, whose `close(result)` closes just that. */
export type ModalBuilder = (context: PageContext) => ReactNode;
