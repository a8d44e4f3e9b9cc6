import { type ReactNode, useRef } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { takeDailyTurn } from "./daily_turn.ts";

const DURATION = 1333;
const EASE_IN_OUT_SINE = "cubic-bezier(0.37, 0, 0.63, 1)";
const EASE_IN_CUBIC = "cubic-bezier(0.32, 0, 0.67, 0)";

interface AnimationBookProps {
  /** Cuts off what is to rise into it. */
  className?: string;
  /** The cover. */
  children: ReactNode;
}

/** A cover that once a day rises into its place, a little too large at first. */
export function AnimationBook({ className, children }: AnimationBookProps) {
  const book = useRef<HTMLDivElement>(null);
  async function onVisible() {
    if (!(await takeDailyTurn())) return;
    book.current?.animate(
      [
        { transform: "translateY(100%) scale(0.8)", easing: EASE_IN_OUT_SINE },
        { transform: "translateY(0) scale(1.1)", offset: 0.75, easing: EASE_IN_CUBIC },
        { transform: "translateY(0) scale(1)" },
      ],
      DURATION,
    );
  }
  return (
    <VisibilityWrapper onVisible={() => void onVisible()}>
      <div className={className}>
        <div ref={book} style={{ transformOrigin: "top" }}>
          {children}
        </div>
      </div>
    </VisibilityWrapper>
  );
}
