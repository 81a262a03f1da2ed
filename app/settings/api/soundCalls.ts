import { getUserApi } from '@/framework/http/ApiUtils';
import { settingPaths } from './paths';
import { get, type NamedValue, post } from './requests';

type EarProtectChange = { settings: object[]; clientType: string; useDefault: false } | { useDefault: true };

/** Ear protection, rings and volume. */
export const soundCalls = {
  getEarProtectOptions: () => get<object[] | null>(getUserApi(settingPaths.GET_EARPROTECT_OPTIONS)),

  /** The periods of several kinds of apps, joined by ",". */
  getEarProtectSettings: (query: { clientType: string }) =>
    get<Record<string, object[]> | null>(getUserApi(settingPaths.GET_EARPROTECT_SETTING, {}, query)),

  postEarProtectSettings: (body: EarProtectChange) => post(getUserApi(settingPaths.POST_EARPROTECT_SETTING), body),

  /** `url` is the ring's sound. */
  getRingoneOptions: (query: { type: string }) =>
    get<(NamedValue<string> & { url?: string })[] | null>(getUserApi(settingPaths.GET_RINGONE_OPTIONS, {}, query)),

  getVolumeLevelOptions: (query: { clientType: string; mode?: string | number }) =>
    get<(NamedValue & { tips?: string })[] | null>(getUserApi(settingPaths.GET_VOLUME_LEVEL_OPTIONS, {}, query)),
};
