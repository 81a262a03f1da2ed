import type { EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, type NamedValue, post } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { EarProtectionClient } from '../records/EarProtectionClient';
import { settingPaths } from './settingPaths';

/** The volume levels of a client: `value` is the level, `name` how loud it is. */
export type VolumeLevel = NamedValue & { tips?: string };

/** Ear protection, for all clients at once, and rings. */
export const soundCalls = {
  getEarProtectOptions: () => getIfAny<Sent<EarProtectionClient>[]>(getUserApi(settingPaths.GET_EARPROTECT_OPTIONS)),

  /** The periods of several clients, joined by ",". */
  getEarProtectSettings: (query: { clientType: string }) =>
    getIfAny<Record<string, Sent<EarProtectionPeriod>[]>>(getUserApi(settingPaths.GET_EARPROTECT_SETTING, {}, query)),

  /** Without a client all of them get the recommended plan. */
  postEarProtectSettings: (change?: { clientType: string; settings: readonly EarProtectionPeriod[] }) =>
    post(
      getUserApi(settingPaths.POST_EARPROTECT_SETTING),
      change
        ? { ...change, settings: change.settings.map((period) => period.toBody()), useDefault: false }
        : { useDefault: true },
    ),

  getVolumeLevelOptions: (query: { clientType: string; mode?: string | number }) =>
    getIfAny<VolumeLevel[]>(getUserApi(settingPaths.GET_VOLUME_LEVEL_OPTIONS, {}, query)),

  /** `url` is the ring's sound. */
  getRingoneOptions: (query: { type: string }) =>
    getIfAny<(NamedValue<string> & { url?: string })[]>(getUserApi(settingPaths.GET_RINGONE_OPTIONS, {}, query)),
};
