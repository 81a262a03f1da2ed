import { createContext, memo, type ReactNode, useContext, useEffect, useState } from 'react';
import { type ShownOption, ShownOptions } from './ShownOptions';

export const ShownOptionsContext = createContext(new ShownOptions());

/** An option as it is now. */
export type PlacedOption = Pick<ShownOption, 'option' | 'version'>;

export interface SlotPlace {
  index: number;
  isLast: boolean;
}

interface OptionSlotProps extends SlotPlace {
  optionKey: string;
  /** The version of the group around it: with another one the option is placed anew. */
  groupVersion: number;
  render: (placed: PlacedOption, place: SlotPlace) => ReactNode;
}

/** Draws one option, and draws it again when that option has changed. */
export const OptionSlot = memo(function OptionSlot({ optionKey, index, isLast, render }: OptionSlotProps) {
  const shownOptions = useContext(ShownOptionsContext);
  const [shown, setShown] = useState(() => shownOptions.get(optionKey));
  useEffect(() => {
    const update = () => setShown(shownOptions.get(optionKey));
    update();
    const subscription = shownOptions.follow(optionKey, update);
    return () => subscription.remove();
  }, [shownOptions, optionKey]);
  return shown && render(shown, { index, isLast });
});
