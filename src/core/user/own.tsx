import type { ComponentType } from "react";
import { OwnPage } from "./reader.ts";

/** A page that holds only what is the reader's own, unless its address names somebody else. Guests are offered the log-in. */
export const own = <Props extends object>(Page: ComponentType<Props>) =>
  function Own(props: Props) {
    return (
      <OwnPage value={!("userId" in props && props.userId)}>
        <Page {...props} />
      </OwnPage>
    );
  };
