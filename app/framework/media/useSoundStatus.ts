import { useSyncExternalStore } from 'react';
import type { PageSound, SoundStatus } from './PageSound';

/** How one of the page's sounds is doing. Only what shows it is drawn again when that changes. */
export const useSoundStatus = (sound: PageSound, item: string): SoundStatus =>
  useSyncExternalStore(sound.subscribe, () => sound.statusOf(item));
