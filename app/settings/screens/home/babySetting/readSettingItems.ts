import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { DApplication } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { SettingItem, type SettingItemSet } from '../../../records/SettingItem';

const KEPT_SET = 'SettingEventsDataKey';

const readItems = ({ items }: SettingItemSet): SettingItem[][] =>
  (items ?? []).map((group) => SettingItem.entitysWithArray<SettingItem>(group.items));

/**
 * The rows of the settings home, card by card. The server hears which set the phone has kept for this device, and may leave
 * it out. Meanwhile the switches of that set are asked for: most likely they are still the same.
 */
export async function readSettingItems(askAhead: (ids: SettingId[]) => void): Promise<SettingItem[][]> {
  const device = String(await DApplication.getCurrentDeviceId());
  const kept = await DApplication.loadStorageDataKeyId<SettingItemSet>(KEPT_SET, device);
  const switches = readItems(kept ?? {})
    .flat()
    .filter(({ enableSwitch }) => enableSwitch);
  if (switches.length > 0) askAhead(switches.map(({ settingFiled }) => settingFiled));
  const { data } = await SettingApi.getBabySettingItems(kept?.items ? { md5: kept.md5 ?? '' } : {});
  const isKept = !!kept?.items && !!data.md5 && data.md5 === kept.md5;
  if (!isKept) DApplication.saveStorageValueKeyId(KEPT_SET, device, data);
  return readItems(isKept ? kept : data);
}
