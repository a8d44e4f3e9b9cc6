import type { ReactNode } from "react";
import type { PageContext } from "#toolkit/page_context.ts";

/** Makes a pop-up's content. It gets the place where the pop-up stands, whose navigator closes it. */
export type ModalBuilder = (context: PageContext) => ReactNode;
