/*
 * Ties the dotted key of each setting to the TypeScript type of its value, so that code can refer
 * to a setting by a property instead of repeating the text. `settingId` builds the entries once,
 * when the module loads. Simple values use built-in types or `ChoiceValue`, and the interfaces
 * describe those that are objects. These types exist only while compiling: nothing here checks
 * what really arrives as a value. The key is what names a setting, so its spelling has to stay
 * exactly as it is, even where the property or the key looks unusual.
 */
import type { AppSettingEntity } from '../deviceApps/AppSettingEntity';
import type { AppViewMode, HomeScreenMode } from './SettingEnums';
import { settingId as id } from './SettingId';

/** The value of one choice in a list that the server offers. */
export type ChoiceValue = string | number;

/** Seconds after midnight. */
export interface DayPeriod {
  /**
   * A time of day becomes one number: 07:30 is 7 * 3600 + 30 * 60, so 27000.
   */
  s: number;
  /**
   * `UsePeriod` of the app settings uses the same unit but is a tuple. The two can't stand in for
   * each other: `[27000, 41400]` has to be turned into an object with these two fields before it
   * fits a setting such as `SysCoreTimeWorkdayTimes`.
   */
  e: number;
}

/**
 * The value of the ring settings for calls, alerts and messages. Calls have two entries,
 * `SysSettingRingtoneCall` and `SysSettingSoundRingtoneCall`, whose keys differ; they share this
 * type, so the compiler won't notice when one is used in place of the other.
 */
export interface RingChoice {
  /** The ring's own value, or the link of a track. */
  value: string;
  /**
   * Kept along with the value, so a ring can be shown by name without looking it up in a list.
   * Whoever sets another `value` has to set the matching name too.
   */
  name: string;
}

/** Use that was granted for one day ("YYYY-MM-DD"). */
export interface ExtraTime {
  /**
   * The grant carries its own day, because the value alone would not tell whether it still counts.
   * Code that reads it has to compare this with the current day first. The type is a plain string,
   * so the compiler accepts other formats as well.
   */
  day: string;
  /**
   * In seconds, like the other daily limits: a quarter of an hour is 900.
   */
  sec: number;
}

/** 0 allows videos, 1 forbids them, 2 allows them in some periods of the day. */
export interface VideoLimit {
  /**
   * The numbers differ from `AppSettingEntity.limitType`, where 2 means some time a day and 3
   * means periods. Here 2 already means periods, so a value must not be copied from one to the
   * other. As a plain number it isn't checked by the compiler either.
   */
  type: number;
  /**
   * Matters for type 2. The shape is borrowed from the app settings, so a change there changes
   * this one too. It can be missing as a whole, and so can either list in it: a reader has to cope
   * with `undefined`, with `{}` and with only one of `workday` and `weekend`. A period from 19:00
   * to 20:00 is `[68400, 72000]`.
   */
  useTime?: AppSettingEntity['useTime'];
}

/**
 * Not exported, since only `SysSettingGeneralTimeZone` below uses it; other modules meet the type
 * through that entry.
 */
interface TimeZone {
  /**
   * May be a number or a text. As `8 === '8'` is false, two of them should be brought to one form
   * before they are compared.
   */
  uid: ChoiceValue;
  /**
   * The name to show, stored beside the uid. Both belong to one choice and have to be replaced
   * together, since a new uid with the old name would still fit the type.
   */
  name: string;
}

/**
 * Every setting that the app knows by name, with the type of its value. A setting whose value the app only passes on,
 * or of which it only shows the waiting state, has none.
 */
export const OptionID = {
  AppAlbumSearchSettingApp: id('app.album.search.setting.app'),
  AppLauncherViewSimple: id('app.launcher.view.simple'),
  AppLauncherViewStudy: id('app.launcher.view.study'),
  AppLauncherViewSubPortal: id<ChoiceValue[]>('app.launcher.view.sub.portal'),
  AppNotesRecordingDurationLimit: id<number>('app.notes.recording.duration.limit'),
  AppScheduleSettingAlarmUpdated: id('app.schedule.setting.alarm.updated'),
  SettingSoundRingtone: id('setting.sound.ringtone'),
  SettingSoundVolume: id('setting.sound.volume'),
  SysCoreBatteryLongIdleEnable: id<boolean>('sys.core.battery.long.idle.enable'),
  SysCoreBatterySleepEnable: id<boolean>('sys.core.battery.sleep.enable'),
  SysCoreBatterySleepEnd: id<number>('sys.core.battery.sleep.end'),
  SysCoreBatterySleepMode: id<number>('sys.core.battery.sleep.mode'),
  SysCoreBatterySleepStart: id<number>('sys.core.battery.sleep.start'),
  SysCoreChildlockSettingEnable: id<boolean>('sys.core.childlock.setting.enable'),
  SysCoreGuardLockPwd: id<string>('sys.core.guard.lock.pwd'),
  SysCoreGuardLockPwdType: id<ChoiceValue>('sys.core.guard.lock.pwd.type'),
  SysCoreSecurityLockEnable: id<boolean>('sys.core.security.lock.enable'),
  SysCoreSecurityLockSoundWarn: id<boolean>('sys.core.security.lock.sound.warn'),
  SysCoreSecurityLockTips: id<string>('sys.core.security.lock.tips'),
  SysCoreTimeEyeProtection: id('sys.core.time.eye.protection'),
  SysCoreTimeEyeProtectionEnable: id<boolean>('sys.core.time.eye.protection.enable'),
  SysCoreTimeEyeProtectionRestSec: id<number>('sys.core.time.eye.protection.rest.sec'),
  SysCoreTimeEyeProtectionUseSec: id<number>('sys.core.time.eye.protection.use.sec'),
  SysCoreTimeGlobal: id('sys.core.time.global'),
  SysCoreTimeGlobalWeekend: id<boolean>('sys.core.time.global.weekend'),
  SysCoreTimeGlobalWeekendSec: id<number>('sys.core.time.global.weekend.sec'),
  SysCoreTimeGlobalWorkday: id<boolean>('sys.core.time.global.workday'),
  SysCoreTimeGlobalWorkdaySec: id<number>('sys.core.time.global.workday.sec'),
  SysCoreTimeTempAdd: id<ExtraTime>('sys.core.time.temp.add'),
  SysCoreTimeWeekend: id('sys.core.time.weekend'),
  SysCoreTimeWeekendEnable: id<boolean>('sys.core.time.weekend.enable'),
  SysCoreTimeWeekendTimes: id<DayPeriod[]>('sys.core.time.weekend.times'),
  SysCoreTimeWorkday: id('sys.core.time.workday'),
  SysCoreTimeWorkdayEnable: id<boolean>('sys.core.time.workday.enable'),
  SysCoreTimeWorkdayTimes: id<DayPeriod[]>('sys.core.time.workday.times'),
  SysCoreUiSettingMenu: id<ChoiceValue[]>('sys.core.ui.setting.menu'),
  SysCoreVideoTimeSetting: id<VideoLimit>('sys.core.video.time.setting'),
  SysLauncherAppMode: id<AppViewMode>('sys.launcher.app.mode'),
  SysLauncherAppViewSize: id<number>('sys.launcher.app.view.size'),
  SysLauncherMainviewMode: id<HomeScreenMode>('sys.launcher.mainview.mode'),
  SysLauncherPortalAiDisableRoles: id<ChoiceValue[]>('sys.launcher.portal.ai.disableRoles'),
  SysLauncherPortalAiQuota: id<number>('sys.launcher.portal.ai.quota'),
  SysLauncherPortalMarket: id<boolean>('sys.launcher.portal.market'),
  SysLauncherPortalRadio: id<boolean>('sys.launcher.portal.radio'),
  SysLauncherPortalRecommend: id<boolean>('sys.launcher.portal.recommend'),
  SysLauncherSubviewContentType: id<ChoiceValue>('sys.launcher.subview.content.type'),
  SysLauncherSubviewEnable: id<boolean>('sys.launcher.subview.enable'),
  SysLauncherSubviewQuickPortal: id('sys.launcher.subview.quick.portal'),
  SysLauncherViewMain: id('sys.launcher.view.main'),
  SysLauncherViewSimlpe: id('sys.launcher.view.simlpe'),
  SysLauncherViewSimlpeContent: id('sys.launcher.view.simlpe.content'),
  SysLauncherViewSimpleCache: id<boolean>('sys.launcher.view.simple.cache'),
  SysLauncherViewSub: id('sys.launcher.view.sub'),
  SysLocationSettingGpsEnable: id<boolean>('sys.location.setting.gps.enable'),
  SysPhoneSettingCallUnknowIn: id<boolean>('sys.phone.setting.call.unknow.in'),
  SysPhoneSettingCallUnknowOut: id<boolean>('sys.phone.setting.call.unknow.out'),
  SysPhotoMainBackupEnable: id<boolean>('sys.photo.main.backup.enable'),
  SysPlayerMainFontSize: id<ChoiceValue>('sys.player.main.font.size'),
  SysPlayerMainSkipType: id<ChoiceValue[]>('sys.player.main.skip.type'),
  SysPlayerMainSoundBalance: id<boolean>('sys.player.main.sound.balance'),
  SysPlayerMainSubtitleEnable: id<boolean>('sys.player.main.subtitle.enable'),
  SysPlayerMainSubtitleLanguage: id<ChoiceValue>('sys.player.main.subtitle.language'),
  SysPlayerMainViewStyle: id<ChoiceValue>('sys.player.main.view.style'),
  SysPlayerMainVolumeEffect: id<ChoiceValue>('sys.player.main.volume.effect'),
  SysScheduleSetting: id('sys.schedule.setting'),
  SysScheduleSettingBootAuto: id<boolean>('sys.schedule.setting.boot.auto'),
  SysScheduleSettingEdifyShutdown: id<boolean>('sys.schedule.setting.edify.shutdown'),
  SysScheduleSettingPauseDeadline: id<number>('sys.schedule.setting.pause.deadline'),
  SysScheduleSettingRemindEnable: id<boolean>('sys.schedule.setting.remind.enable'),
  SysScheduleSettingShutdownDelay: id<number>('sys.schedule.setting.shutdown.delay'),
  SysScheduleSettingShutdownNotify: id<boolean>('sys.schedule.setting.shutdown.notify'),
  SysSettingBlueboothSettingEnable: id<boolean>('sys.setting.bluebooth.setting.enable'),
  SysSettingEarprotectSetting: id('sys.setting.earprotect.setting'),
  SysSettingGeneralFontSize: id<ChoiceValue>('sys.setting.general.font.size'),
  SysSettingGeneralFontStyle: id<ChoiceValue>('sys.setting.general.font.style'),
  SysSettingGeneralTimeZone: id<TimeZone>('sys.setting.general.time.zone'),
  SysSettingNetworkNestnetDownload: id<boolean>('sys.setting.network.nestnet.download'),
  SysSettingRingtoneCall: id<RingChoice>('sys.setting.ringtone.call'),
  SysSettingScreenSettingAuto: id<boolean>('sys.setting.screen.setting.auto'),
  SysSettingScreenSettingDuration: id<number>('sys.setting.screen.setting.duration'),
  SysSettingScreenSettingLightness: id<number>('sys.setting.screen.setting.lightness'),
  SysSettingScreenTouchGuard: id<boolean>('sys.setting.screen.touch.guard'),
  SysSettingScreenTouchLight: id<boolean>('sys.setting.screen.touch.light'),
  SysSettingSoundCallMode: id<ChoiceValue>('sys.setting.sound.call.mode'),
  SysSettingSoundEarprotectEnable: id<boolean>('sys.setting.sound.earprotect.enable'),
  SysSettingSoundRingtoneAlert: id<RingChoice>('sys.setting.sound.ringtone.alert'),
  SysSettingSoundRingtoneCall: id<RingChoice>('sys.setting.sound.ringtone.call'),
  SysSettingSoundRingtoneMessage: id<RingChoice>('sys.setting.sound.ringtone.message'),
  SysSettingSoundRingtoneRemain: id<number>('sys.setting.sound.ringtone.remain'),
  SysSettingSoundVolumeAlarm: id('sys.setting.sound.volume.alarm'),
  SysSettingSoundVolumeAlert: id('sys.setting.sound.volume.alert'),
  SysSettingSoundVolumeCall: id('sys.setting.sound.volume.call'),
  SysSettingSoundVolumeEval: id<boolean>('sys.setting.sound.volume.eval'),
  SysSettingSoundVolumeGlobal: id('sys.setting.sound.volume.global'),
  SysSettingSoundVolumeGlobalEnable: id<boolean>('sys.setting.sound.volume.global.enable'),
  SysSettingSoundVolumeHaptic: id<boolean>('sys.setting.sound.volume.haptic'),
  SysSettingSoundVolumeSys: id('sys.setting.sound.volume.sys'),
  SystemBatterPowerSaveEnable: id<boolean>('system.batter.power.save.enable'),
  SystemBatterPowerSaveSleepSec: id<number>('system.batter.power.save.sleep.sec'),
  SystemLauncherSimpleScheduleToday: id<boolean>('system.launcher.simple.schedule.today'),
};
