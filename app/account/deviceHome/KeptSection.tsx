import { memo, type ReactNode } from 'react';

interface KeptSectionProps {
  /** All that the section shows. */
  shows: Readonly<Record<string, unknown>>;
  draw: () => ReactNode;
}

/** Is drawn anew only when what it shows has changed: the device reports every few seconds. */
export const KeptSection = memo(
  ({ draw }: KeptSectionProps) => draw(),
  (before, after) => Object.entries(after.shows).every(([name, value]) => value === before.shows[name]),
);
