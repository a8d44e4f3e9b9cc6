import type { ReactNode } from "react";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";

interface CustomModuleProps {
  builder: (context: PageContext) => ReactNode;
}

/** A view of the page's own among its modules. */
export const CustomModule = ({ builder }: CustomModuleProps) => builder(usePageContext());

CustomModule.build = (options: CustomModuleProps) => <CustomModule {...options} />;
