import { getUserApi } from '@/framework/http/addresses';
import { get, type NamedValue } from '@/framework/http/requests';
import { settingEarProtectionCalls } from '../../parentRules/earProtectionCalls';
import { settingPaths } from './settingPaths';

/** Ear protection and rings. */
export const soundCalls = {
  ...settingEarProtectionCalls,

  /** `url` is the ring's sound. */
  getRingoneOptions: (query: { type: string }) =>
    get<(NamedValue<string> & { url?: string })[] | null>(getUserApi(settingPaths.GET_RINGONE_OPTIONS, {}, query)),
};
