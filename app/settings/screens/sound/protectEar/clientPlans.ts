import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { SharedValue } from '@/framework';
import { PageData } from '../../../data/PageData';
import type { BaseSettingController } from '../../../page/BaseSettingController';
import { EarProtectionClient } from './EarProtectionClient';

export interface ClientPlan {
  client: EarProtectionClient;
  periods: EarProtectionPeriod[];
}

const clientPlans = new SharedValue<ClientPlan[]>();

async function readPlans(): Promise<ClientPlan[]> {
  const clients = EarProtectionClient.entitysWithArray((await SettingApi.getEarProtectOptions()).data);
  const clientType = clients.map((client) => client.clientType).join(',');
  const { data } = await SettingApi.getEarProtectSettings({ clientType });
  return clients.map((client) => ({
    client,
    periods: EarProtectionPeriod.entitysWithArray(data?.[client.clientType]),
  }));
}

/** What each client has. The server stores all periods of a client at once. */
export class ClientPlans extends PageData<ClientPlan[]> {
  constructor(page: BaseSettingController) {
    super(page, readPlans, { shared: clientPlans });
  }

  changePeriods(
    clientType: string,
    change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[],
  ): Promise<boolean> {
    return this.change(async (plans) => {
      const changed = plans.map((plan) =>
        plan.client.clientType === clientType ? { ...plan, periods: change(plan.periods) } : plan,
      );
      const settings = changed.find(({ client }) => client.clientType === clientType)?.periods ?? [];
      await SettingApi.postEarProtectSettings({ clientType, settings });
      return changed;
    });
  }
}
