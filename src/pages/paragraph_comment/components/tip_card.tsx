/*
 * Lays out a dialog's card: a title, whatever the caller puts below it, and one button. It closes
 * nothing itself; the caller passes the dialog's `close` as `onTap`.
 */
import type { ReactNode } from "react";
import { Button } from "#components/button/button.tsx";
import css from "./tip_card.module.css";

interface TipCardProps {
  title: string;
  children: ReactNode;
  onTap: () => void;
}

/** Tells the reader something, in a dialog. */
export const TipCard = ({ title, children, onTap }: TipCardProps) => (
  <div className={css.card}>
    <h2 className={css.title}>{title}</h2>
    {children}
    <Button mode="linear" skin="primary" size="lg" text="我知道了" onTap={onTap} />
  </div>
);
