import type { ServerRow } from '@/domain/deviceSettings/ServerRow';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { JumpRecord } from '@/framework/host';
import { getDeviceApi, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { ScheduleFailure } from '../records/ScheduleFailure';
import type { SettingGroupOptionItemEntity } from '../records/SettingGroupOptionsEntity';
import type { SettingItemSet } from '../records/SettingItem';
import type { SettingSearchItem } from '../records/SettingSearchItem';
import { settingPaths } from './settingPaths';

type Choices = Sent<SettingGroupOptionItemEntity>[];

/** The values of the settings, the choices that the server offers for them, and what happened to them. */
export const valueCalls = {
  /** Answers those of the settings that the device hasn't applied yet. */
  postSettingSyncStatus: (body: { data: readonly SettingId[] }) =>
    postQuestion<SettingId[]>(getDeviceApi(settingPaths.POST_SETTING_SYNC_STATUS), body),

  /** `md5` names the copy that the app has kept. */
  getBabySettingItems: (query: { md5?: string } = {}) =>
    get<SettingItemSet>(getUserApi(settingPaths.GET_SETTING_ITEMS, {}, query)),

  getBabySettingEventItems: () => getIfAny<Sent<ServerRow>[]>(getUserApi(settingPaths.GET_SETTING_BABY_EVENT_ITEMS)),

  getBabySettingOptions: (query: { type?: string }) =>
    getIfAny<Choices>(getUserApi(settingPaths.GET_SETTING_OPTIONS, {}, query)),

  /** The choices of several option types, joined by ",". */
  getBabySettingBatchOptions: (query: { type: string }) =>
    get<Record<string, Choices>>(getUserApi(settingPaths.GET_SETTING_BATCH_OPTIONS, {}, query)),

  getSettingSearch: (query: { word: string }) =>
    getIfAny<Sent<SettingSearchItem>[]>(getUserApi(settingPaths.GET_SETTING_SEARCH, {}, query)),

  /** The address of a picture, if there is one. */
  getSettingImages: (types: string | readonly string[]) =>
    getIfAny<string>(
      getUserApi(settingPaths.GET_SETTING_IMAGES, {}, { type: typeof types === 'string' ? types : types.join(',') }),
    ),

  getSettingGuide: (query: { code: string }) =>
    getIfAny<JumpRecord>(getUserApi(settingPaths.GET_SETTING_GUIDE, {}, query)),

  getSettingEvents: () => getIfAny<Sent<ServerRow>[]>(getUserApi(settingPaths.GET_SETTING_EVENTS)),

  getSettingEventsMessage: (query: { code: string }) =>
    getIfAny<(Sent<ServerRow> & Sent<ScheduleFailure>)[]>(
      getUserApi(settingPaths.GET_SETTING_EVENTS_MESSAGE, {}, query),
    ),

  postSettingRemoveEvent: (query: { code: string }) =>
    post(getUserApi(settingPaths.POST_SETTING_EVENT_REMOVE, {}, query)),

  postSettingClearEvents: (body?: object) => post(getUserApi(settingPaths.POST_SETTING_EVENTS_CLEAR), body),
};
