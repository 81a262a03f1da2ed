import { getHost } from './Host';
import type { UUIDGeneratorModule } from './HostModules';
import { hostCalls } from './hostCalls';

const { callback } = hostCalls<UUIDGeneratorModule>('UUIDGenerator', () => getHost().modules.UUIDGenerator);
const getRandomUUID = callback('getRandomUUID', '');

function makeUuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}

export const UUIDGenerator = {
  /** A random UUID from the host; the app makes its own where the host can't. */
  getRandomUUID(): Promise<string> {
    return new Promise((resolve) => {
      getRandomUUID((uuid) => resolve(uuid || makeUuid()));
    });
  },
};
