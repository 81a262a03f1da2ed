import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, type NamedValue } from '@/framework/http/requests';
import { settingEarProtectionCalls } from '../../parentRules/earProtectionCalls';
import { settingPaths } from './settingPaths';

/** Ear protection and rings. */
export const soundCalls = {
  ...settingEarProtectionCalls,

  /** `url` is the ring's sound. */
  getRingoneOptions: (query: { type: string }) =>
    getIfAny<(NamedValue<string> & { url?: string })[]>(getUserApi(settingPaths.GET_RINGONE_OPTIONS, {}, query)),
};
