// The app as a phone loads it, a list of its pages, and one of the pictures and sounds that it asks the phone for.
import '../../../index';
import { Image } from 'react-native';
import { getKnownRoutes } from '@/framework/entry/knownRoutes';
import { sounds } from '@/resources/audio';
import { images } from '@/resources/images';

/** They are numbered as they are loaded, those of the libraries first. */
function findAssets(): string[] {
  for (const load of [...Object.values(images), ...Object.values(sounds)]) load();
  const addresses: string[] = [];
  for (let id = 1, asset = Image.resolveAssetSource(id); asset; asset = Image.resolveAssetSource(++id)) {
    addresses.push(asset.uri);
  }
  return addresses;
}

Object.assign(globalThis, { findRoutes: () => [...getKnownRoutes()], findAssets });
