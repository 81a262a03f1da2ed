/*
 * Holds the periods of all clients for the page that lists them, and those of one client for the
 * editor. Each kind lives in a shared value. A change is a function of the current list, so it
 * builds on that list and not on what a page showed earlier. After the editor's write the plans
 * are adjusted too, which lets the page below show the result without reading again.
 */
import { EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { SharedValue } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import type { BaseSettingController } from '../../../page/BaseSettingController';
import { EarProtectionClient } from '../../../records/EarProtectionClient';

export interface ClientPlan {
  client: EarProtectionClient;
  periods: EarProtectionPeriod[];
}

type PeriodsByClient = Record<string, EarProtectionPeriod[]>;

const sharedPlans = new SharedValue<PeriodsByClient>();
/**
 * Used with the client type as key, so the lists of different clients stay apart.
 */
const sharedPeriods = new SharedValue<EarProtectionPeriod[]>();

/** What each client has. */
export class ClientPlans extends PageData<PeriodsByClient> {
  /**
   * Set by read and not part of the shared data, although the getter below needs both.
   */
  private clients: EarProtectionClient[] = [];

  constructor(page: BaseSettingController) {
    // The arrow function puts off the use of this, which doesn't exist until super has returned.
    super(page, () => this.read(), { shared: sharedPlans });
  }

  private async read(): Promise<PeriodsByClient> {
    // The clients come first, since their types make up the query for the periods.
    this.clients = EarProtectionClient.entitysWithArray((await SettingApi.getEarProtectOptions()).data);
    const clientType = this.clients.map((client) => client.clientType).join(',');
    // An answer without data counts as no periods for anyone.
    const { data = {} } = await SettingApi.getEarProtectSettings({ clientType });
    return Object.fromEntries(
      Object.entries(data).map(([client, periods]) => [client, EarProtectionPeriod.entitysWithArray(periods)]),
    );
  }

  get all(): ClientPlan[] {
    // The clients set the order, and one without an entry in the data gets an empty list.
    return this.clients.map((client) => ({ client, periods: this.data[client.clientType] ?? [] }));
  }

  /** The maker's periods, for a device that has none: what the other parent has set meanwhile stays. */
  useRecommended(): Promise<boolean> {
    return this.change(async (plans) => {
      // Handing back the same plans ends the change without a post, so a single period of any
      // client is enough to keep the recommended ones out.
      if (Object.values(plans).some((periods) => periods.length > 0)) return plans;
      // Sent without periods of its own; the reading that follows fetches what the server has
      // then.
      await SettingApi.postEarProtectSettings();
      return this.read();
    });
  }
}

/** The periods of one client, for their editor. The server stores all of them at once. */
export class ClientPeriods extends PageData<EarProtectionPeriod[]> {
  constructor(
    page: BaseSettingController,
    private readonly clientType: string,
    shown: EarProtectionPeriod[],
  ) {
    // Uses the parameter and not the field, which is assigned after super.
    const read = async () => {
      const { data } = await SettingApi.getEarProtectSettings({ clientType });
      return EarProtectionPeriod.entitysWithArray<EarProtectionPeriod>(data?.[clientType]);
    };
    super(page, read, { shared: sharedPeriods, key: clientType });
    // Periods that were handed over can be shown at once. An empty list may also mean that none
    // were passed, so it isn't taken for the client's state.
    if (shown.length > 0) this.take(shown);
  }

  write(change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[]): Promise<boolean> {
    const { clientType, page } = this;
    return this.change(async (periods) => {
      const settings = change(periods);
      await SettingApi.postEarProtectSettings({ clientType, settings });
      // Comes after the post, so a post that throws leaves the plans untouched. The entries of
      // other clients are kept.
      sharedPlans.adjust(page, (plans) => ({ ...plans, [clientType]: settings }));
      return settings;
    });
  }
}
