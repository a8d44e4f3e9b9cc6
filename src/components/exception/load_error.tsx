import { Button } from "#components/button/button.tsx";
import css from "./exception.module.css";
import { type FAILURES, FailureView } from "./exception.tsx";

type LoadErrorProps = (typeof FAILURES)["error"] & { onRetry: () => void };

/** Stands at a fixed height on a page that can't load its content: `<LoadError {...FAILURES.offline} onRetry={…} />`. */
export function LoadError({ onRetry, ...failure }: LoadErrorProps) {
  return (
    <div className={css.loadError}>
      <FailureView {...failure}>
        <Button corner="round" mode="linear" size="md" skin="primary" text="点击重试" onTap={onRetry} />
      </FailureView>
    </div>
  );
}
