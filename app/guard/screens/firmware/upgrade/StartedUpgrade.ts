import { DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import type { FirmwareOffer } from '../../../records/Firmware';

interface UpgradeRecord {
  storageVersion: string;
  storageVersionType: string;
  storageTime: string | number;
}

const LASTS_MS = 30 * 60 * 1000;

/** What the phone remembers of an upgrade that the device has begun: most devices can't be asked for it. */
export class StartedUpgrade {
  private readonly key: string;

  constructor(deviceId: Id) {
    this.key = `upgradeStorageKey${deviceId}`;
  }

  /** An upgrade that has not ended after half an hour is over. */
  private async read(): Promise<UpgradeRecord | undefined> {
    const known = await DApplication.getStorageValue<UpgradeRecord>(this.key);
    if (!known) return undefined;
    if (Date.now() < new Date(known.storageTime).getTime() + LASTS_MS) return known;
    this.forget();
    return undefined;
  }

  async isOf({ version, versionType }: FirmwareOffer): Promise<boolean> {
    const known = await this.read();
    return known?.storageVersion === version && known.storageVersionType === versionType;
  }

  async begin({ version, versionType }: FirmwareOffer): Promise<void> {
    if (await this.read()) return;
    const record: UpgradeRecord = {
      storageVersion: version,
      storageVersionType: versionType,
      storageTime: new Date(Date.now()).toISOString(),
    };
    DApplication.setStorageValue(this.key, record);
  }

  forget(): void {
    KeyValueStore.getInstance().remove(this.key);
  }
}
