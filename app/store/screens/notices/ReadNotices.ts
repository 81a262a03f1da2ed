import { DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { Notice } from '../../records/Notice';

const KEY = 'notificationStorageKey';

/** The notices that were read on this phone, of all lists. The server doesn't know them. */
export class ReadNotices {
  private readonly uids = new Set<string>();

  async load(): Promise<void> {
    for (const uid of (await DApplication.getStorageValue<Id[]>(KEY)) ?? []) this.uids.add(String(uid));
  }

  has({ uid }: Notice): boolean {
    return this.uids.has(String(uid));
  }

  async add(notices: readonly Notice[]): Promise<void> {
    // Another page may have added some.
    await this.load();
    for (const { uid } of notices) this.uids.add(String(uid));
    DApplication.setStorageValue(KEY, [...this.uids]);
  }
}
