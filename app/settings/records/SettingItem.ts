import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { type SettingId, settingId } from '@/domain/deviceSettings/SettingId';
import type { Sent } from '@/framework/records/Sent';

/** A row of the settings home: it leads to a page, or is a switch itself. */
export class SettingItem extends ServerRow {
  enableSwitch = false;
  /** The setting of the switch. */
  settingFiled: SettingId<boolean> = settingId<boolean>('');
}

/** The rows of the settings home, card by card. */
export interface SettingItemSet {
  /** Names the version of the whole set. */
  md5?: string | null;
  /** Missing where the phone has kept this version. */
  items?: { items?: (Sent<Omit<SettingItem, 'settingFiled'>> & { settingFiled?: string })[] | null }[] | null;
}
