import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { SharedValue } from '@/framework';
import { keepName } from '@/framework/http/inNameOf';
import type { EarProtectionClient } from './EarProtectionClient';

export interface ClientPlan {
  client: EarProtectionClient;
  periods: EarProtectionPeriod[];
}

/** What each client has, for the page that shows them all. */
export const clientPlans = new SharedValue<ClientPlan[]>();

/** Changes the periods of one client as they are by now: the server stores all of them at once. */
export const changePeriods = (
  clientType: string,
  change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[],
): Promise<boolean> =>
  clientPlans.inTurn(async () => {
    const post = keepName(SettingApi.postEarProtectSettings);
    const { data } = await SettingApi.getEarProtectSettings({ clientType });
    const settings = change(EarProtectionPeriod.entitysWithArray(data?.[clientType]));
    await post({ clientType, settings });
    clientPlans.adjust((plans) =>
      plans.map((plan) => (plan.client.clientType === clientType ? { ...plan, periods: settings } : plan)),
    );
    return true;
  });
