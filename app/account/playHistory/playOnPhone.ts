import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';

/** Opens the phone's player, unless only the device may play the tracks. */
export function playOnPhone({ pageName }: BaseController, tracks: readonly object[], playable: boolean): void {
  if (!playable) {
    DApplication.showToast('第三方资源不支持手机点播');
    return;
  }
  const source = { sourcePageCode: pageName, sourceButtonCode: 'item' };
  VLKNativePlugin.doOpenNativePlayerCenter({ tracks, isOpen: true, ...source });
}
