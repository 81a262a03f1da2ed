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

/** The rows of the settings home, card by card. The server hears which set the phone has kept, and may leave it out. */
export async function readSettingItems(): Promise<SettingItem[][]> {
  const kept = await DApplication.getStorageValue<ItemSet>(KEPT_SET);
  const { data } = await SettingApi.getBabySettingItems(kept?.items ? { md5: kept.md5 ?? '' } : {});
  const answer = (data ?? {}) as ItemSet;
  const isKept = !!kept?.items && !!answer.md5 && answer.md5 === kept.md5;
  if (!isKept) DApplication.setStorageValue(KEPT_SET, answer);
  const { items } = isKept ? kept : answer;
  return (items ?? []).map((group) => SettingItem.entitysWithArray<SettingItem>(group.items));
}
