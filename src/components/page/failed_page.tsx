import { ExceptionWidget, FAILURES } from "#components/exception/exception.tsx";
import { Page } from "./page.tsx";

/** Stands in the place of a page that can't be drawn. The reader can try again, or go back. */
export const FailedPage = ({ onRetry }: { onRetry: () => void }) => (
  <Page>
    <ExceptionWidget picture={FAILURES.error.picture} message="出错啦，请重试" onRetry={onRetry} />
  </Page>
);
