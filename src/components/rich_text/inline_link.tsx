import type { CSSProperties, KeyboardEvent, ReactNode, SyntheticEvent } from "react";

interface InlineLinkProps {
  onTap?: () => void;
  color?: string;
  children: ReactNode;
}

/** Words of a text that lead somewhere. They break over lines as the words around them do. */
export function InlineLink({ onTap, color, children }: InlineLinkProps) {
  const style: CSSProperties = { color };
  if (!onTap) return <span style={style}>{children}</span>;
  const tap = (event: SyntheticEvent) => {
    event.stopPropagation(); // the text around it may lead elsewhere
    onTap();
  };
  const press = (event: KeyboardEvent) => {
    if (event.key === "Enter") tap(event);
  };
  return (
    // biome-ignore lint/a11y/useSemanticElements: a link needs an address, and a button doesn't break over lines
    <span role="link" tabIndex={0} style={style} onClick={tap} onKeyDown={press}>
      {children}
    </span>
  );
}
