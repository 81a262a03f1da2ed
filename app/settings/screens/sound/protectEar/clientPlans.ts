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

const sharedPeriods = new SharedValue<PeriodsByClient>();

/** What each client has. The server stores all periods of a client at once. */
export class ClientPlans extends PageData<PeriodsByClient> {
  private clients: EarProtectionClient[] = [];

  constructor(page: BaseSettingController) {
    super(page, () => this.read(), { shared: sharedPeriods, defaults: {} });
  }

  private async read(): Promise<PeriodsByClient | undefined> {
    this.clients = EarProtectionClient.entitysWithArray((await SettingApi.getEarProtectOptions()).data);
    const clientType = this.clients.map((client) => client.clientType).join(',');
    const { data } = await SettingApi.getEarProtectSettings({ clientType });
    if (!data) return undefined;
    return Object.fromEntries(
      Object.entries(data).map(([client, periods]) => [client, EarProtectionPeriod.entitysWithArray(periods)]),
    );
  }

  get all(): ClientPlan[] {
    return this.clients.map((client) => ({ client, periods: this.data[client.clientType] ?? [] }));
  }

  /** The maker's periods, for a device that has none: what the other parent has set meanwhile stays. */
  useRecommended(): Promise<boolean> {
    return this.change(async (plans) => {
      if (Object.values(plans).some((periods) => periods.length > 0)) return plans;
      await SettingApi.postEarProtectSettings();
      return (await this.read()) ?? plans;
    });
  }

  changePeriods(
    clientType: string,
    change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[],
  ): Promise<boolean> {
    return this.change(async (plans) => {
      const settings = change(plans[clientType] ?? []);
      await SettingApi.postEarProtectSettings({ clientType, settings });
      return { ...plans, [clientType]: settings };
    });
  }
}
