import type { Simulator } from '../createSimulator';

/** The phone's back key. What nobody uses closes the container. */
export function pressBack({ phone, backButton }: Pick<Simulator, 'phone' | 'backButton'>): void {
  if (!backButton.press()) phone.close();
}
