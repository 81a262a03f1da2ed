import { DApplication } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { MedalOverview, MedalSummary } from '../../../records/MedalOverview';

/** The medals of one child that the parent has opened on this phone. Those that the server adds later are new. */
export class SeenMedals {
  private constructor(
    private readonly key: string,
    private readonly uids: readonly Id[],
  ) {}

  static async load(): Promise<SeenMedals> {
    const key = `medalStorageKey${await DApplication.getBabyId()}`;
    return new SeenMedals(key, (await DApplication.getStorageValue<Id[]>(key)) ?? []);
  }

  private store(uids: readonly Id[]): SeenMedals {
    DApplication.setStorageValue(this.key, uids);
    return new SeenMedals(this.key, uids);
  }

  private has({ uid }: MedalSummary): boolean {
    return this.uids.some((seen) => isSameId(seen, uid));
  }

  /** On the first visit nothing is new. */
  begin({ upgradedMedals, specialMedals }: MedalOverview): SeenMedals {
    if (this.uids.length > 0) return this;
    return this.store([...upgradedMedals, ...specialMedals].flatMap(({ medals }) => medals.map(({ uid }) => uid)));
  }

  add(medal: MedalSummary): SeenMedals {
    return this.has(medal) ? this : this.store([...this.uids, medal.uid]);
  }

  isNew(medal: MedalSummary): boolean {
    return this.uids.length > 0 && !this.has(medal);
  }
}
