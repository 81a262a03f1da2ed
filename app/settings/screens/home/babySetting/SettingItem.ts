import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { settingId } from '@/domain/deviceSettings/SettingId';
import { DApplication } from '@/framework';

/** A row of the settings home: it leads to a page, or is a switch itself. */
export class SettingItem extends ServerRow {
  enableSwitch = false;
  /** The setting of the switch. */
  settingFiled: SettingId<boolean> = settingId<boolean>('');
}

interface ItemSet {
  /** Names the version of the whole set. */
  md5?: string | null;
  items?: { items?: object[] | null }[] | null;
}

const KEPT_SET = 'SettingEventsDataKey';

const readItems = ({ items }: ItemSet): SettingItem[][] =>
  (items ?? []).map((group) => SettingItem.entitysWithArray<SettingItem>(group.items));

/**
 * The rows of the settings home, card by card. The server hears which set the phone has kept for this device, and may leave
 * it out. Meanwhile the switches of that set are asked for: most likely they are still the same.
 */
export async function readSettingItems(askAhead: (ids: SettingId[]) => void): Promise<SettingItem[][]> {
  const device = String(await DApplication.getCurrentDeviceId());
  const kept = await DApplication.loadStorageDataKeyId<ItemSet>(KEPT_SET, device);
  const switches = readItems(kept ?? {})
    .flat()
    .filter(({ enableSwitch }) => enableSwitch);
  if (switches.length > 0) askAhead(switches.map(({ settingFiled }) => settingFiled));
  const { data } = await SettingApi.getBabySettingItems(kept?.items ? { md5: kept.md5 ?? '' } : {});
  const answer = data as ItemSet;
  const isKept = !!kept?.items && !!answer.md5 && answer.md5 === kept.md5;
  if (!isKept) DApplication.saveStorageValueKeyId(KEPT_SET, device, answer);
  return readItems(isKept ? kept : answer);
}
