import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import { Utils } from '@/framework';
import { AccountApi } from '../api/AccountApi';
import { AlbumPlayLogEntity } from '../records/AlbumPlayLogEntity';
import { TrackPlayLogEntity } from '../records/TrackPlayLogEntity';
import type { DeviceHomeState } from './DeviceHomeState';
import type { AISession } from './records/AISession';
import { DeviceExtraInfo } from './records/DeviceExtraInfo';

/** Asks for one part of the page. Nothing in the answer leaves the part as it was. */
export type LoadPart = (home: DeviceHomeState) => Promise<Partial<DeviceHomeState> | null | undefined>;

const ENTRANCE_TYPES = 'deviceHome';
const LATEST = { client: 'app', limit: 5 } as const;

const getDeviceExtraInfo: LoadPart = async () => {
  const { data } = await AccountApi.getDevicePageExtraInfo();
  const extraInfoData = DeviceExtraInfo.entityWithObject(data);
  return { extraInfoData, childLock: extraInfoData.childLock };
};

const getBanner: LoadPart = async () => {
  const { data } = await deviceSettingCalls.getBannerOrAd('homePageBanner');
  return data && { bannerArr: data };
};

const getEntries: LoadPart = async () => {
  const { data } = await AccountApi.getDeviceHomePageEntrances(ENTRANCE_TYPES);
  return data && { entranceList: data };
};

const getDeviceLocationLatest: LoadPart = async () => {
  const { data } = await AccountApi.getDeviceLocationLastest();
  return data && { deviceLocation: data };
};

const getAlbumPlayHistory: LoadPart = async () => {
  const { data } = await AccountApi.getAlbumPlayHistory({ ...LATEST, lastPlayTime: 0 });
  return data?.datas && { albumPlayHistoryList: AlbumPlayLogEntity.entitysWithArray(data.datas) };
};

const getTrackPlayHistory: LoadPart = async ({ isPlaying }) => {
  const { data } = await AccountApi.getTrackPlayHistory(LATEST);
  if (!data?.list) return null;
  // What the device has told before is older than its history, unless it is still playing.
  const heard = isPlaying ? {} : { playedTrack: undefined };
  return { trackPlayHistoryList: TrackPlayLogEntity.entitysWithArray(data.list), ...heard };
};

/** A day can have none, and all can be cleared. */
const getTodaySchedules: LoadPart = async () => {
  const { data = [] } = await AccountApi.getTodaySchedules();
  return { todaySchedules: TodaySchedule.entitysWithArray(data as object[]) };
};

const getAIBotInteractionLatestSessions: LoadPart = async () => {
  const { data } = await AccountApi.getAIInterationLatestSessions();
  return data && { aiLatestSessions: data as AISession[] };
};

const getBabyCEFRLevel: LoadPart = async ({ currentBabyInfo }) => {
  if (!currentBabyInfo) return null;
  const { data } = await AccountApi.getBabyCEFRLevel(currentBabyInfo.uniformBabyId);
  return data && { cefrData: data };
};

/** What a device that is offline has reported last. */
const getBatteryCapacityLatest: LoadPart = async () => {
  const { data } = await deviceSettingCalls.getBatteryCapacitylatest();
  return { power: data?.capacity ?? 0, endPowerTime: Utils.formatMomentDates(data?.endAt) };
};

/** The parts of the device home that load by themselves, and fail by themselves. */
export const homeParts = {
  getDeviceExtraInfo,
  getBanner,
  getEntries,
  getDeviceLocationLatest,
  getAlbumPlayHistory,
  getTrackPlayHistory,
  getTodaySchedules,
  getAIBotInteractionLatestSessions,
  getBabyCEFRLevel,
  getBatteryCapacityLatest,
};
