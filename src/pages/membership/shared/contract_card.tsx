import type { ReactNode } from "react";
import { Button, type ButtonProps } from "#components/button/button.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "../components/dialogs.module.css";

interface ContractCardProps {
  title: string;
  /** What is known of the contract, by its names. */
  lines?: Record<string, string | undefined>;
  /** Stands above the lines, and apart from them. */
  lead?: ReactNode;
  /** In the light weight, and with more room. */
  isLight?: boolean;
  children: ReactNode;
}

/** A dialog about the contract that renews what a reader has bought. */
export function ContractCard({ title, lines, lead, isLight, children }: ContractCardProps) {
  return (
    <div className={isLight ? `${css.card} ${css.light}` : css.card}>
      <h2>{title}</h2>
      {lead}
      {lines && (
        <ul className={lead ? css.lines : `${css.lines} ${css.first}`}>
          {Object.entries(lines).map(([name, value]) => (
            <li key={name}>
              <span>{name}</span>
              {value}
            </li>
          ))}
        </ul>
      )}
      {children}
    </div>
  );
}

interface ContractChoiceProps extends Pick<ButtonProps, "skin"> {
  end: string;
  keep: string;
  onEnd: () => void;
  onKeep: () => void;
}

/** To end it or not: the second stands out. */
export const ContractChoice = ({ end, keep, onEnd, onKeep, skin = "primary" }: ContractChoiceProps) => (
  <div className={css.choice}>
    <Button skin={skin} width={ppx(104)} text={end} onTap={onEnd} />
    <Button mode="linear" skin="primary" width={ppx(104)} text={keep} onTap={onKeep} />
  </div>
);
