import { Asset } from 'expo-asset';
import { type SoundName, sounds } from '@/resources/audio';

/** Where the phone's player finds a sound that comes with the app. */
export async function findSound(name: SoundName): Promise<string> {
  const { localUri, uri } = await Asset.fromModule(sounds[name]()).downloadAsync();
  return localUri ?? uri;
}
