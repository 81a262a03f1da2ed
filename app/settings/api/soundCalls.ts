import { getUserApi } from '@/framework/http/ApiUtils';
import { get, type NamedValue } from '@/framework/http/requests';
import { settingEarProtectionCalls } from '@/guard/earProtection/earProtectionCalls';
import { settingPaths } from './paths';

/** Ear protection and rings. */
export const soundCalls = {
  ...settingEarProtectionCalls,

  /** `url` is the ring's sound. */
  getRingoneOptions: (query: { type: string }) =>
    get<(NamedValue<string> & { url?: string })[] | null>(getUserApi(settingPaths.GET_RINGONE_OPTIONS, {}, query)),
};
