import { useEffect, useRef } from "react";
import { PurcasedEvent } from "#components/events/purcased_event.ts";
import { Application } from "#core/application.ts";

/** Whether something was bought since the card came: it goes once the reader sees it again. */
export function useBoughtElsewhere() {
  const isBought = useRef(false);
  useEffect(
    () =>
      Application.eventBus.on(PurcasedEvent, () => {
        isBought.current = true;
      }),
    [],
  );
  return isBought;
}
