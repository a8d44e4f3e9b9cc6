import { createContext, type ReactNode, use, useEffect, useRef, useState } from "react";
import { PlayedImage } from "#components/image/image.tsx";
import css from "./like_container.module.css";

const DURATION = 1000;

const Animate = createContext<(() => void) | undefined>(undefined);

/** Plays the picture of a like over the nearest `LikeContainer` above. */
export const useLikeAnimation = () => use(Animate);

/** What is liked inside it shows so for a moment, over all of it. */
export function LikeContainer({ className = "", children }: { className?: string; children: ReactNode }) {
  const [isShown, setShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const [animate] = useState(() => () => {
    clearTimeout(timer.current);
    setShown(true);
    timer.current = setTimeout(() => setShown(false), DURATION);
  });
  return (
    <Animate value={animate}>
      <div className={`${css.container} ${className}`}>
        {children}
        {isShown && (
          <span className={css.pictures}>
            <PlayedImage src="resources/imgs/welfare_like.webp" />
          </span>
        )}
      </div>
    </Animate>
  );
}
