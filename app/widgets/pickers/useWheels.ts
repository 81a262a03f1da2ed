import { useRef, useState } from 'react';

/** For each column the row that its wheel was turned to; a wheel that was not turned has none. */
export type Turns = readonly (number | undefined)[];

/**
 * The choice behind a picker's wheels. `current` already counts what stands in the middle of a moving wheel;
 * `choice`, which the columns are built from, follows when a wheel rests, so that no column changes under way.
 */
export function useWheels<Choice>(
  first: Choice | (() => Choice),
  turn: (choice: Choice, turns: Turns) => Choice,
  onChange?: (choice: Choice) => void,
) {
  const [choice, setChoice] = useState(first);
  const latest = useRef({ choice, turns: [] as (number | undefined)[] });

  const current = (): Choice => {
    const { choice, turns } = latest.current;
    return turns.length > 0 ? turn(choice, turns) : choice;
  };
  const wheel = (column: number) => ({
    onPass: (index: number): void => {
      latest.current.turns[column] = index;
      onChange?.(current());
    },
    onRest: (): void => {
      if (latest.current.turns.length === 0) return;
      latest.current = { choice: current(), turns: [] };
      setChoice(latest.current.choice);
    },
  });
  return { choice, current, wheel };
}
