import type { Simulator } from '../createSimulator';

/** The phone's back key. A native page takes the press itself: the app below doesn't hear of it. */
export function pressBack({ phone, backButton }: Pick<Simulator, 'phone' | 'backButton'>): void {
  const isNativePage = phone.getScreen().layers.at(-1)?.kind === 'native';
  if (isNativePage || !backButton.press()) phone.close();
}
