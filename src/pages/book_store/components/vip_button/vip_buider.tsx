import { type ReactNode, useEffect, useState } from "react";
import { api } from "../../services/api.ts";

/** Tells its content whether this reader is to be led to the membership. */
export function VipBuider({ builder }: { builder: (isShown: boolean) => ReactNode }) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    let isOver = false;
    void api.getMemberInfo().then(({ data }) => {
      if (!isOver) setShown(!!data && data.isSuperMemberShowInLandPage !== 0);
    });
    return () => {
      isOver = true;
    };
  }, []);
  return builder(isShown);
}
