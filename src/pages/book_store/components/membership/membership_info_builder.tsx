import { observer } from "mobx-react-lite";
import { type ReactNode, type TransitionEvent, useState } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { MembershipInfo } from "./membership_info.ts";
import css from "./membership_info_builder.module.css";

interface MembershipInfoBuilderProps {
  /** Whether there is anything to show. The view grows in when there is, and shrinks away when there no longer is. */
  visible(info: MembershipInfo): boolean;
  children(info: MembershipInfo): ReactNode;
}

/** Shows what the store says of the membership, and asks for news whenever the reader sees its place. */
export const MembershipInfoBuilder = observer(function MembershipInfoBuilder(props: MembershipInfoBuilderProps) {
  const { visible, children } = props;
  const info = MembershipInfo.instance;
  const isOpen = visible(info);
  const [shown, setShown] = useState(isOpen ? info : undefined);
  if (isOpen && shown !== info) setShown(info);

  const takeAway = ({ target, currentTarget }: TransitionEvent) => {
    if (!isOpen && target === currentTarget) setShown(undefined);
  };
  return (
    <VisibilityWrapper onVisible={MembershipInfo.fetch}>
      <div className={css.place} data-open={isOpen || undefined} inert={!isOpen} onTransitionEnd={takeAway}>
        <div className={css.view}>{shown && children(shown)}</div>
      </div>
    </VisibilityWrapper>
  );
});
