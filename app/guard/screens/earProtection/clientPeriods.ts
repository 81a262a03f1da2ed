import { type ClientType, EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { type BaseController, type Loaded, LoadedValue, SharedValue } from '@/framework';
import { GuardApi } from '../../api/GuardApi';

const shared = new SharedValue<EarProtectionPeriod[]>();

/** The periods of one client, as the list and the editor know them. The server stores all of them at once. */
export const clientPeriods = (
  page: BaseController,
  show: (loaded: Loaded<EarProtectionPeriod[]>) => void = () => {},
): LoadedValue<EarProtectionPeriod[], ClientType> =>
  new LoadedValue<EarProtectionPeriod[], ClientType>(page, {
    load: async (clientType) =>
      EarProtectionPeriod.entitysWithArray((await GuardApi.getEarProtectClientSettings(clientType)).data),
    show,
    shared,
  });
