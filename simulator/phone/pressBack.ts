import type { Simulator } from '../createSimulator';

/** The phone's back key. What nobody uses closes the container. Answers whether there was anything to go back from. */
export function pressBack({ phone, backButton }: Pick<Simulator, 'phone' | 'backButton'>): boolean {
  if (backButton.press()) return true;
  const isOpen = phone.getScreen().layers.length > 0;
  phone.close();
  return isOpen;
}
