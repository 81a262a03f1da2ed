/*
 * Hands the simulator down the component tree and redraws components when the phone's screen is
 * replaced.
 */
import { createContext, useContext, useSyncExternalStore } from 'react';
import type { Simulator } from '../createSimulator';
import type { PhoneScreen } from './PhoneState';

const SimulatorContext = createContext<Simulator | null>(null);

export const SimulatorProvider = SimulatorContext.Provider;

/**
 * Throws outside the provider, so callers needn't check for null.
 */
export function useSimulator(): Simulator {
  const simulator = useContext(SimulatorContext);
  if (!simulator) throw new Error('There is no simulator above this component.');
  return simulator;
}

export function usePhoneScreen(): PhoneScreen {
  const { phone } = useSimulator();
  // The third argument serves rendering on a server.
  return useSyncExternalStore(phone.subscribe, phone.getScreen, phone.getScreen);
}
