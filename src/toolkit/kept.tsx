import type { ReactNode } from "react";
import css from "./kept.module.css";

interface KeptProps {
  isShown: boolean;
  /** It holds a page from edge to edge of the screen, no part of one. */
  isPage?: boolean;
  children: ReactNode;
}

/** Keeps a page alive, with its state and scroll positions, while another is shown in its place. */
export function Kept({ isShown, isPage = false, children }: KeptProps) {
  return (
    <div className={isPage ? `${css.kept} ${css.page}` : css.kept} hidden={!isShown}>
      {children}
    </div>
  );
}
