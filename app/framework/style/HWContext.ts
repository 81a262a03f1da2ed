import { type Component, createContext, useContext } from 'react';
import type { ScreenSize } from '../host';

/** The size of the container that a component is shown in; an entry's root provides it. */
export const HWContext = createContext<ScreenSize>({ width: G_WIN_WIDTH, height: G_WIN_HEIGHT });

/** Lets a component class draw again whenever the screen size changes. */
export function ScreenConsumer<C extends new (props: never) => Component>(component: C): C {
  return Object.assign(component, { contextType: HWContext });
}

export const useHWContext = (): ScreenSize => useContext(HWContext);
