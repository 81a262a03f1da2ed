/*
 * Answers the pages about the device itself and supplies the first values of its settings. Device
 * details are taken from the world's current device at each request; time zones and networks are
 * constant lists, and an empty world has no networks and no guard days left. The first sleep
 * period is given in seconds, from 22 * 3600 = 79200 to 7 * 3600 = 25200, so its end is smaller
 * than its start because it runs past midnight.
 */
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { deviceIcon } from '../../../world/deviceIcon';
import { currentDevice } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';

/**
 * `value` is an IANA zone name. The offsets are plain text for standard time and don't follow
 * daylight saving. The first zone is repeated as `uid` and `name` in `firstSettings` below, so
 * change both together.
 */
const TIME_ZONES = [
  { name: '北京时间 (GMT+8)', value: 'Asia/Shanghai' },
  { name: '东京时间 (GMT+9)', value: 'Asia/Tokyo' },
  { name: '新加坡时间 (GMT+8)', value: 'Asia/Singapore' },
  { name: '悉尼时间 (GMT+10)', value: 'Australia/Sydney' },
  { name: '伦敦时间 (GMT+0)', value: 'Europe/London' },
  { name: '巴黎时间 (GMT+1)', value: 'Europe/Paris' },
  { name: '纽约时间 (GMT-5)', value: 'America/New_York' },
  { name: '洛杉矶时间 (GMT-8)', value: 'America/Los_Angeles' },
];

/**
 * Not every entry has a `jump`: the one for `esim` leads nowhere from here, so users of the list
 * must allow for its absence.
 */
const NETWORKS = [
  { code: 'cellular', name: '蜂窝下载', jump: { code: 'SettingCellularDownload' } },
  { code: 'esim', name: '流量套餐' },
  { code: 'bluetooth', name: '蓝牙', jump: { code: 'SettingBle' } },
];

const answerDevice = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_BABY_DEVICE_INFO,
      answerTo(SettingApi.getBabyDeviceInfo, ({ world }) => {
        // The current device counts here, not a `deviceId` from the query.
        const device = currentDevice(world);
        // Must come before the destructuring below, which would throw on a missing device instead
        // of giving a proper refusal.
        if (!device) throw new Refusal('还没有绑定设备', 404);
        // Read afresh for each request, because the device scenarios overwrite `codeName` and
        // `swVer` on this very object.
        const { uid, deviceName, codeName, swVer } = device;
        // For `vlkk1` the keys `ram` and `rom` are absent altogether, not empty. Other models,
        // such as `vlkk2max` from the scenarios, all get the same two sizes.
        const memory = codeName === 'vlkk1' ? {} : { ram: '1GB', rom: '16GB' };
        return { iconUrl: deviceIcon(codeName), deviceName, deviceId: uid, version: swVer, ...memory };
      }),
    )
    .on(
      'GET',
      settingPaths.GET_DEVICE_SAFE_GUARD,
      answerTo(SettingApi.getSafeGuard, ({ world }) => ({ residueSuperDay: world.isEmpty ? 0 : 12 })),
    )
    .on(
      'GET',
      settingPaths.GET_TIMEZONE_OPTIONS,
      answerTo(SettingApi.getTimezoneOption, () => TIME_ZONES),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_PORTAL_NETWORK,
      answerTo(SettingApi.getSettingPortalNetwork, ({ world }) => (world.isEmpty ? [] : NETWORKS)),
    )
    .on(
      'GET',
      deviceSettingPaths.GET_DEVICE_DATA_PLAN,
      answerTo(SettingApi.getDevicedataPlan, () => ({ jump: { code: 'FlowManage' } })),
    );

/** The device itself, its battery and its networks. */
export const devicePart = {
  answers: [answerDevice],
  firstSettings: {
    [OptionID.SysSettingGeneralTimeZone]: { uid: 'Asia/Shanghai', name: '北京时间 (GMT+8)' },
    [OptionID.SysSettingBlueboothSettingEnable]: true,
    [OptionID.SysSettingNetworkNestnetDownload]: false,
    [OptionID.SysCoreSecurityLockEnable]: false,
    [OptionID.SysCoreSecurityLockTips]: '',
    [OptionID.SysCoreSecurityLockSoundWarn]: false,
    [OptionID.SysCoreBatteryLongIdleEnable]: false,
    [OptionID.SysCoreBatterySleepEnable]: true,
    [OptionID.SysCoreBatterySleepMode]: 1,
    [OptionID.SysCoreBatterySleepStart]: 22 * 3600,
    [OptionID.SysCoreBatterySleepEnd]: 7 * 3600,
    [OptionID.SysScheduleSettingBootAuto]: true,
    [OptionID.SysScheduleSettingEdifyShutdown]: true,
    [OptionID.SysScheduleSettingShutdownNotify]: false,
    [OptionID.SystemBatterPowerSaveEnable]: true,
    [OptionID.SystemBatterPowerSaveSleepSec]: 900,
    [OptionID.SysPhoneSettingCallUnknowIn]: true,
    [OptionID.SysPhoneSettingCallUnknowOut]: false,
  },
} satisfies SimulatedArea;
