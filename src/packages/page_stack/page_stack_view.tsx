/*
 * Draws each container of the stack as its own navigator and passes only the one whose address
 * equals `front` as shown.
 */
import { observer } from "mobx-react-lite";
import { Kept } from "#toolkit/kept.tsx";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import type { PageStack } from "./page_stack.ts";

interface PageStackViewProps {
  stack: PageStack;
  /** Whether a swipe from the left edge goes back, as on iOS. */
  hasSwipeBack: boolean;
}

export const PageStackView = observer(function PageStackView({ stack, hasSwipeBack }: PageStackViewProps) {
  // With the address as key, React keeps a navigator's state when containers change order.
  return [...stack.containers].map(([address, { navigator }]) => {
    const isFront = address === stack.front;
    return (
      <Kept key={address} isShown={isFront}>
        <NavigatorView navigator={navigator} isFront={isFront} hasSwipeBack={hasSwipeBack} />
      </Kept>
    );
  });
});
